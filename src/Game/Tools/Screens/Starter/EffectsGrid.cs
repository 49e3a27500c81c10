/*
 * Lets effects be picked by clicks and carries them into a night. EffectsGrid keeps the chosen ids
 * and copies them into a new SampleMode each time Mode is read, so later clicks don't change a
 * mode already handed out. SampleModeProcessor then looks up each id of that mode and registers
 * its effect for the run.
 */
using System.Numerics;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tools.Screens.Starter;

/// <summary>All effects that a run can have, to be chosen.</summary>
internal sealed class EffectsGrid : Grid
{
    private readonly List<string> chosen = [];

    public EffectsGrid(IEffectsConfig effects)
        : base(columns: 6, spacing: 16)
    {
        // A perk is listed even when it is hidden, any other effect only when it is not.
        foreach (string id in effects.Ids.Where(id => effects.Get(id) is Perk or { IsHidden: false }))
        {
            var cell = new Cell((effects.Get(id) is Perk ? "Loom/" : "Debuffs/") + id) { Width = 120, Height = 120, IsSingle = true };
            cell.Clicked += () =>
            {
                // Remove is true only if the id was in the list, so the first click chooses the
                // effect and the second takes it out again.
                cell.IsChosen = !chosen.Remove(id);
                if (cell.IsChosen)
                {
                    chosen.Add(id);
                }
            };
            Attach(cell);
        }
    }

    /// <summary>By which a run has the chosen ones.</summary>
    public BattleMode Mode => new SampleMode([.. chosen]);
}

/// <summary>A night with any effects.</summary>
internal sealed class SampleMode(IReadOnlyList<string> effects) : BattleMode
{
    public IReadOnlyList<string> Effects { get; } = effects;
}

internal sealed class SampleModeProcessor(IEffectsConfig effects, EffectRegistry run) : TypedBattleModeProcessor<SampleMode>, IAdditionalBossProvider
{
    /// <summary>As many as a night can have.</summary>
    public IReadOnlyList<SecondBossParameters> GetBossParameters() =>
        [.. Enumerable.Repeat(new SecondBossParameters("", 0.6f, 0.8f, 1.1f, [new Vector2(-3, 0), new Vector2(3, 0)]), 3)];

    protected override void ProcessInternal(StageData stage, SampleMode mode)
    {
        foreach (string id in mode.Effects)
        {
            run.Register(effects.Get(id));
        }
    }

    protected override void ProcessExitInternal(StageData stage, SampleMode mode)
    {
    }
}
