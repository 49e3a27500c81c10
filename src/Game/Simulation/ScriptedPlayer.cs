/*
 * Answers in the player's stead what a battle asks of him: his first weapon, his skills, the
 * wheel, open windows and where to walk. The selectors and the wheel return finished tasks, so
 * whoever awaits them goes on at once. The three steering sources are alternatives, of which the
 * scene installer binds one by MoveBehaviourType. A dodging hero uses none of them, nor the skill
 * selector and blocker here.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Player;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Simulation;

// What takes the player's place where nobody plays.

/// <summary>All begin with the throwing needle.</summary>
internal sealed class SimulationWeaponSelector(SkillsActivator skills) : IWeaponSelector
{
    public Task Select()
    {
        skills.Activate(new Skill(SkillTypes.Dart, 1));
        return Task.CompletedTask;
    }
}

/// <summary>Every skill is offered, however far a player would have come.</summary>
internal sealed class SimulationSkillsBlocker : ISkillBlocker
{
    public bool IsBlocked(SkillType type) => false;
}

/// <summary>Takes an evolution if there is one, else any card.</summary>
internal sealed class SimulationSkillsSelectorHandler(SimulationConfig config) : ISkillsSelectorHandler
{
    /// <summary>
    /// One generator serves all choices of a run, so a seed repeats the cards only if the same
    /// offers come in the same order.
    /// </summary>
    private readonly RandomSource random = config.SkillSelectionSeed == 0 ? new() : new((uint)config.SkillSelectionSeed);

    /// <summary>
    /// The fallback card is worked out before the search, so a number is drawn even when an
    /// evolution wins. It also means that the offer must hold at least one skill. Of several
    /// evolutions the first is taken.
    /// </summary>
    public Task<Skill?> SelectSkill(IReadOnlyList<Skill> offer, IReadOnlyList<Skill> alternative) =>
        Task.FromResult<Skill?>(offer.FirstOrDefault(skill => skill.Type.IsEvolution, offer[random.NextInt(offer.Count)]));
}

/// <summary>A wheel gives what it gives at once.</summary>
internal sealed class WheelOfFortuneSimulation : IWheelHandler
{
    public Task Show(Wheel wheel, Selection selection) => Task.CompletedTask;
}

/// <summary>Nobody is there to close a window.</summary>
internal sealed class SimulationWindowsOpenedListener : IDisposable
{
    private readonly IWindowEventsEmitter windows;

    public SimulationWindowsOpenedListener(IWindowEventsEmitter windows)
    {
        this.windows = windows;
        windows.WindowOpened += Close;
    }

    /// <summary>
    /// Works because a delegate to the same static method counts as equal to the one added in the
    /// constructor.
    /// </summary>
    public void Dispose() => windows.WindowOpened -= Close;

    private static void Close(Window window) => window.Close();
}

internal sealed class StandingSimulation : ISteeringSource
{
    public Steering Get() => default;
}

internal sealed class RunLeftSimulation : ISteeringSource
{
    public Steering Get() => Steering.Towards(-Vector2.UnitX);
}

/// <summary>Runs after whatever lies about: skill boxes first, then what is near. A boss comes before all.</summary>
internal sealed class RunToNearestExpSimulation(World world, BossOnStage bosses, SimulationConfig config) : ISteeringSource
{
    private readonly Query drops = world.With<Drop, LocalTransform>();
    private readonly Components<Drop> kinds = world.Of<Drop>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    public Steering Get()
    {
        Vector2 hero = players.Single().Position;
        Vector2? target = null;
        (int Rank, float Distance) best = (int.MaxValue, 0);
        // Tuples compare by rank first and by distance only within a rank: a skill box 100 away,
        // (0, 10000), beats an ordinary drop 1 away, (2, 1). The starting rank of int.MaxValue
        // loses to them all, so the first drop is taken whatever it is.
        foreach (EntityRow drop in drops)
        {
            Vector2 place = transforms[drop].Point;
            (int Rank, float Distance) value = (RankOf(kinds[drop].Kind), Vector2.DistanceSquared(place, hero));
            if (value.CompareTo(best) < 0)
            {
                (best, target) = (value, place);
            }
        }

        // Comes after the loop because it overwrites whatever drop was chosen there.
        if (bosses.GetBossOnStage() is { IsExist: true } boss)
        {
            target = boss.Position;
        }

        // Where there is no target, or the hero stands exactly on it, the difference gives no
        // direction, so he runs left instead.
        return Steering.Towards(target is { } there && there != hero ? (there - hero).Direction() : -Vector2.UnitX);
    }

    /// <summary>
    /// A lower rank goes first. Without FocusOnMagnet a magnet falls through to 2 and competes by
    /// distance alone.
    /// </summary>
    private int RankOf(IDrop drop) => drop switch
    {
        SkillBoxDroppable => 0,
        MagnetDroppable when config.FocusOnMagnet => 1,
        _ => 2,
    };
}
