/*
 * Turns one kind of wheel over and over, chosen by the number of wins. After a short wait it gives
 * the hero a set of skills and narrows the wheel of fortune to the variants with that number of
 * selections. Then each round starts the wheel and waits for the turn to report back before the
 * next one.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Wheels;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Lets a wheel turn again and again.</summary>
/// <param name="wins">How much each turn of the wheel of fortune wins; 0 for a gold chest.</param>
internal sealed class SampleWheels(int wins) : Component
{
    private static readonly Skill[] Owned =
    [
        new(SkillTypes.Dart, 5), new(SkillTypes.Lightning, 2), new(SkillTypes.OrbitBlades, 1), new(SkillTypes.Mine, 3),
        new(SkillTypes.IncreaseExperienceIncome, 2), new(SkillTypes.UpdateMaxHp, 1),
    ];

    /// <summary>
    /// Has to be a WheelOfFortuneConfig, because Turn casts it to shorten its list of variants.
    /// </summary>
    [Inject]
    private IWheelOfFortuneConfig Config { get; set; } = null!;

    [Inject]
    private WheelOfFortune Fortune { get; set; } = null!;

    [Inject]
    private GoldChest Chest { get; set; } = null!;

    [Inject]
    private WheelTurns Turns { get; set; } = null!;

    [Inject]
    private SkillsActivator Activator { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override void OnStart() => Turn().Forget();

    private async Task Turn()
    {
        await Waits.Seconds(0.5, Object.Lifetime);
        Array.ForEach(Owned, skill => Activator.Activate(skill));
        ((WheelOfFortuneConfig)Config).Variants.RemoveAll(variant => variant.NumberOfSelections != wins);
        while (Exists)
        {
            await Waits.Seconds(0.5, Object.Lifetime);
            (wins > 0 ? (Wheel)Fortune : Chest).Process();
            // Holds the loop until the turn is over, so that no two wheels run at once.
            await Turns.OnLevelUp(0);
        }
    }
}
