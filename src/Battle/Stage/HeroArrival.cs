using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Style.Audio;
using Keystave.Commands;

namespace Brightloom.Vantra.Battle.Stage;

/// <summary>Light gathers where the hero will stand.</summary>
public sealed class SpawnPlayerEffectCommand(ISoundProvider sounds, Particles particles, IPictures pictures) : ExecutableCommand
{
    private static readonly Curve Closing = Curve.Through((0, 1), (0.6f, 0.5f), (1, 0.1f));
    private static readonly Curve Brightening = Curve.Through((0, 0), (0.4f, 0.6f), (1, 1));

    protected override void ExecuteInternal()
    {
        // The last run may have ended in muffled sound.
        sounds.StopPauseSnapshots();
        sounds.TryPlaySound("player_spawn");
        particles.Burst(HeroLight.Ring(pictures, seconds: 1.5f, Closing, Brightening), Vector2.Zero);
        particles.Burst(HeroLight.GatheringSparks(pictures), Vector2.Zero);
    }
}

/// <summary>Puts the hero into the arena, as strong as the run begins.</summary>
public sealed class SpawnPlayerCommand(World world, PlayerStartingStats stats, IDefenceConfig defence, Particles particles, IPictures pictures) : ExecutableCommand
{
    private static readonly Curve Opening = Curve.Through((0, 0.15f), (0.4f, 0.75f), (1, 1));
    private static readonly Curve Fading = Curve.Through((0, 1), (1, 0));

    protected override void ExecuteInternal()
    {
        Entity hero = world.Create(Heroes.Create(pictures, stats));
        world.Of<HitPoints>()[hero].InitializeDefenseCoefficients(defence.DefenseConvertCoefficient, defence.MinDamageCoefficient);

        // The battle still stands; he jumps up as soon as it goes on.
        world.Of<Appearance>()[hero].Stretch = Vector2.Zero;
        particles.Burst(HeroLight.Ring(pictures, seconds: 0.7f, Opening, Fading), Vector2.Zero);
        particles.Burst(Lights.Sparks(pictures), Vector2.Zero);
    }
}

/// <summary>What is seen of his arrival. Other lights are part of the battle, which doesn't go on yet.</summary>
file static class HeroLight
{
    public static BurstStyle Ring(IPictures pictures, float seconds, Curve growth, Curve opacity) => new()
    {
        Pictures = pictures.Frames("Battle/level-up"),
        Count = 1,
        Speed = default,
        Life = new(seconds, seconds),
        Size = new(7, 7),
        Growth = growth,
        Opacity = opacity,
    };

    public static BurstStyle GatheringSparks(IPictures pictures) => new()
    {
        Pictures = pictures.Frames("Effects/spark"),
        Tints = [Color.White, Color.Hex("#FFE9A8"), Color.Hex("#FFC93C")],
        Count = 40,
        Distance = new(2.5f, 4),
        Speed = new(-8, -5),
        Over = 1,
        Life = new(0.5f, 0.6f),
        Size = new(0.25f, 0.5f),
    };
}
