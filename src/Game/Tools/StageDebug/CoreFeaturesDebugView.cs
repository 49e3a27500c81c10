/*
 * Builds a column of four toggles, each for one flag of the same CoreFeatures object. The class
 * keeps no state of its own; it only chooses which flags are shown, in what order and with what
 * words.
 */
using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>Which rules of the fight hold, in this night and in all others.</summary>
internal sealed class CoreFeaturesDebugView : Column
{
    public CoreFeaturesDebugView(CoreFeatures features)
        : base(20)
    {
        Width = Length.Fill;
        Content =
        [
            new CoreFeatureToggle(features, CoreFeature.ReceiveDamage, "The hero is hurt"),
            new CoreFeatureToggle(features, CoreFeature.AffectDamage, "Frays are hurt"),
            new CoreFeatureToggle(features, CoreFeature.CollectExp, "Beads bring experience"),
            new CoreFeatureToggle(features, CoreFeature.ShowDebugExp, "Experience in numbers"),
        ];
    }
}
