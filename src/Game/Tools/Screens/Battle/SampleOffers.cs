/*
 * Runs an endless cycle of skill choices so that the selector can be watched with different
 * contents. Once started, one loop waits, opens the selector, activates what was picked and begins
 * again, for as long as the component exists. The hero's first skills are given inside the same
 * loop, ahead of the first offer.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Offers skills of every kind, and new ones after each choice.</summary>
internal sealed class SampleOffers : Component
{
    private static readonly Skill[] Owned =
    [
        new(SkillTypes.Dart, 5), new(SkillTypes.Lightning, 3), new(SkillTypes.OrbitBlades, 1), new(SkillTypes.IncreaseExperienceIncome, 2),
    ];

    private static readonly Skill[][] Offers =
    [
        [new(SkillTypes.DartEvo, 1), new(SkillTypes.Lightning, 4), new(SkillTypes.ReduceCooldown, 1)],
        [new(SkillTypes.Mine, 1), new(SkillTypes.UpdateSkillDuration, 1), new(SkillTypes.IncreaseExperienceIncome, 3)],
        [new(SkillTypes.HealBooster, 1), new(SkillTypes.GoldBag, 1)],
    ];

    [Inject]
    private ISkillsSelectorHandler Selector { get; set; } = null!;

    [Inject]
    private SkillsActivator Activator { get; set; } = null!;

    [Inject]
    private RuntimeSkillSelectorConfig Rules { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override void OnStart() => Offer().Forget();

    private async Task Offer()
    {
        for (int i = 0; Exists; i++)
        {
            // Long enough to see the fight.
            await Waits.Seconds(1, Object.Lifetime);
            // Only the first round hands out the starting skills, after the wait and before the
            // selector opens.
            if (i == 0)
            {
                Array.ForEach(Owned, skill => Activator.Activate(skill));
            }

            // Refreshing is allowed in the second round alone, and must be set before the selector
            // opens.
            Rules.CanRefresh = i == 1;
            // The second argument is the set after the current one, wrapping round: with three
            // sets, round 2 passes sets 2 and 0. A null result activates nothing and the loop goes
            // on.
            if (await Selector.SelectSkill(Offers[i % Offers.Length], Offers[(i + 1) % Offers.Length]) is { } skill)
            {
                Activator.Activate(skill);
            }
        }
    }
}
