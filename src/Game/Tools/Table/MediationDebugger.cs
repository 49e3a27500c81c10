using Brightloom.Framework.Ads;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>Every kind of adverts that the game could show, whether one is loaded, and buttons to load and show it.</summary>
internal sealed class MediationDebugger : Column
{
    public MediationDebugger(IReadOnlyList<IAdsModule> modules)
        : base(16)
    {
        Width = Length.Fill;
        Content = [.. modules.Select(Line)];
    }

    private static NamedRow Line(IAdsModule module) => new(
        $"{module.Type}",
        new Label("", TextRoles.Note) { Logic = [new AutoRefreshableText(() => module.IsAvailable ? "loaded" : "not loaded")] },
        new ActionButton("Load", module.RequestAd),
        new ActionButton("Show", module.ShowAd) { Tone = ButtonTone.Call });
}
