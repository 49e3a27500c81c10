using System.Globalization;

namespace Brightloom.Vantra.Meta.Progression;

public enum PlayerStatsType
{
    Attack,
    Health,
}

public static class PlayerStatsTypes
{
    /// <summary>In the player's language, as short as it goes.</summary>
    public static string Name(this PlayerStatsType type) => Localize.Key(type == PlayerStatsType.Attack ? "equipment.attack" : "equipment.health");
}

/// <summary>On a <see cref="Purse"/>: how strong the hero is.</summary>
public sealed class PlayerStatsIndicator(PlayerStatsType type) : Component
{
    [Inject]
    private IPlayerStatsGetter Stats { get; set; } = null!;

    protected override void OnCreated()
    {
        Show();
        Stats.StatsUpdated += Show;
    }

    protected override void OnDestroyed() => Stats.StatsUpdated -= Show;

    private void Show() => ((Purse)Object).Amount =
        ((int)(type == PlayerStatsType.Attack ? Stats.Attack : Stats.Health)).ToString(CultureInfo.InvariantCulture);
}
