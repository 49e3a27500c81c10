/*
 * Splits the experience of each drop: one share is paid after a delay, the rest waits in a reserve
 * until a boss dies. Two options work beside this split: Tick grants a level each period under
 * EveryPeriod, and OnStageStarted widens the loot range under CollectAll.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Stats;
using Keystave;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// Takes the place of the usual <see cref="ExperienceDropProcessor"/>: a player doesn't pick everything up at once, and what he
/// leaves lying he gathers when a boss is beaten.
/// </summary>
internal sealed class SimulationStageExperience
    : TypedDropProcessor<ExperienceDroppable>, IDisableOnLevelFinishProcessor, IStageStartedListener, IBossDeathListener, IDisposable
{
    private readonly World world;
    private readonly SimulationConfig config;
    private readonly StageExperience experience;
    private readonly Waits waits;
    private readonly FrameClock clock;
    private readonly ICancelable ticks;
    /// <summary>
    /// Experience held back since the last boss died. What is left when the stage ends is not paid
    /// out here.
    /// </summary>
    private float reserve;
    private float secondsWithoutLevelUp;

    public SimulationStageExperience(
        World world,
        SimulationConfig config,
        StageExperience experience,
        ExperienceDropProcessor usual,
        Waits waits,
        FrameClock clock,
        ITickProvider ticks)
    {
        (this.world, this.config, this.experience, this.waits, this.clock) = (world, config, experience, waits, clock);
        // The usual processor must be off, or the same drop would be counted by both.
        usual.Disable();
        this.ticks = ticks.OnTick(Tick);
    }

    public Task OnStageStarted()
    {
        if (config.ExperienceCollectType == SimulationExperienceCollectType.CollectAll)
        {
            world.Systems.Get<SetModifierSystem>().Request(new StatChange(ModifierType.LootRange, 100_000, "Simulation"));
        }

        return Task.CompletedTask;
    }

    public void BossKilled()
    {
        experience.Add(reserve);
        reserve = 0;
    }

    public void Dispose() => ticks.Cancel();

    protected override void Process(ExperienceDroppable drop)
    {
        // With ExpToCollect at 0.25, a drop of 8 puts 6 into the reserve and pays 2 after the
        // delay. The config check keeps the share from 0 to 1, so neither part is negative.
        reserve += drop.Experience * (1 - config.ExpToCollect);
        Collect(drop.Experience * config.ExpToCollect).Forget();
    }

    /// <summary>
    /// Each drop waits on its own, and its amount is never part of the reserve, so a boss's death
    /// in the meantime doesn't pay it twice.
    /// </summary>
    private async Task Collect(float amount)
    {
        await waits.Seconds(config.ExpCollectDelay);
        experience.Add(amount);
    }

    private void Tick()
    {
        // Time spent levelling up doesn't count towards the next period.
        if (config.ExperienceCollectType != SimulationExperienceCollectType.EveryPeriod || experience.IsLevelingUp)
        {
            return;
        }

        secondsWithoutLevelUp += clock.Delta;
        if (secondsWithoutLevelUp >= config.LevelUpPeriodSeconds)
        {
            // Subtracting instead of setting to 0 keeps the overshoot: with a period of 10, 10.02
            // seconds leave 0.02, so the levels don't drift later.
            secondsWithoutLevelUp -= config.LevelUpPeriodSeconds;
            // Adds what is missing and 1 more: at 30 of 100 that is 71, which lands just past the
            // maximum.
            experience.Add(experience.MaxValue - experience.Value + 1);
        }
    }
}
