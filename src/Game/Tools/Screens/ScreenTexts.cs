using Brightloom.Engine.Scenes;
using Brightloom.Framework.Localization;
using Keystave.Injection;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Loads the texts, as the launch of the game does. Other languages: start with LANG=de.</summary>
internal sealed class ScreenTexts : Component
{
    [Inject]
    private ILocalizationLoader Loader { get; set; } = null!;

    protected override void OnCreated() => Localize.InitTexts(Loader.LoadCurrent());
}
