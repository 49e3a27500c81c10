using Keystave.Commands;

namespace Brightloom.Framework.Localization;

/// <summary>Loads the texts of the player's language, before anything is shown, and again after another was chosen.</summary>
public sealed class LoadLocalizationCommand(ILocalizationLoader loader) : ExecutableCommand
{
    protected override void ExecuteInternal() => Localize.InitTexts(loader.LoadCurrent());
}
