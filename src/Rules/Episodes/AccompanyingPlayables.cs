using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>Shows more or less of the stage, until another of these changes it again.</summary>
public sealed class CameraConfigurationAssetBehaviour(CameraWavesConfig.Record record) : BasePlayable
{
    [Inject]
    private ICameraHolder Camera { get; set; } = null!;

    public override void Start() => Camera.ChangeOrthographicSize(record.OrthographicSize, record.Duration, record.Ease);
}

/// <summary>Closes the arena of a boss fight; it opens again when the fight is over.</summary>
public sealed class BoundariesWaveBehaviour(BoundariesWavesConfig.Record record, WaveRecord wave) : BasePlayable
{
    [Inject]
    private World World { get; set; } = null!;

    public override void Start() =>
        World.Systems.Get<InstantiateBoundariesSystem>().Request(new BoundariesSpawnData(record, wave.CreepId, wave.AttackModifier));
}

/// <summary>Tells the player what is coming, until it stops.</summary>
public sealed class WaveAnnouncementAssetBehaviour(Announcement announcement) : BasePlayable
{
    [Inject]
    private WaveAnnouncements Announcements { get; set; } = null!;

    public override void Start() => Announcements.Current = announcement;

    public override void Stop()
    {
        if (Announcements.Current == announcement)
        {
            Announcements.Current = null;
        }
    }
}

/// <param name="Creep">Who comes with the wave.</param>
public sealed record Announcement(string Id, string MessageKey, string Creep)
{
    /// <summary>Of the ids that announce bosses.</summary>
    public const string BossPrefix = "boss_";

    public bool IsBoss => Id.StartsWith(BossPrefix, StringComparison.Ordinal);
}

/// <summary>What is told at the moment; null for nothing.</summary>
public sealed class WaveAnnouncements
{
    public Announcement? Current { get; set; }
}
