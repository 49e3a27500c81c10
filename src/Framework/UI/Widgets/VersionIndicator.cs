using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;
using Keystave;
using Keystave.Injection;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>Writes the version of the game on the label it is on.</summary>
public sealed class VersionIndicator : Component
{
    [Inject]
    private IVersionProvider Version { get; set; } = null!;

    protected override void OnStart() => ((Label)Object).Text = "v" + Version.FullVersion;
}
