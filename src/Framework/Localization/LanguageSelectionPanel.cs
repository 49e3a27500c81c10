using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Framework.Localization;

/// <summary>
/// On a drop-down: lets the player choose a language, in which everything is shown at once. Each is called by the name that
/// its own speakers give it.
/// </summary>
public sealed class LanguageSelectionPanel : Component
{
    private IReadOnlyList<DeviceLanguage> languages = [];

    [Inject]
    private ISupportedLanguageProvider SupportedLanguageProvider { get; set; } = null!;

    [Inject]
    private ILocalizationLanguage LocalizationLanguage { get; set; } = null!;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    protected override void OnCreated()
    {
        languages = SupportedLanguageProvider.GetSupportedLanguages();
        var dropDown = (DropDown)Object;
        dropDown.SetOptions([.. languages.Select(language => Localize.Key($"language.{language}"))], languages.ToList().IndexOf(LocalizationLanguage.Current));
        dropDown.Changed += Choose;
    }

    private void Choose(int index)
    {
        LocalizationLanguage.SwitchTo(languages[index]);
        Executor.Execute<LoadLocalizationCommand>();
    }
}
