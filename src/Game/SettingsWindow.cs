/*
 * Builds the settings window: switches for music, sounds and vibration, a language choice, and a
 * footer with version and user id. The controls get their behaviour from the logic objects
 * attached to them. The window itself looks after its title, which it sets on opening and again
 * whenever the language changes.
 */
using Brightloom.Framework.Id;
using Brightloom.Framework.Sound;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Framework.Vibration;
using Brightloom.Vantra.Flow;

namespace Brightloom.Vantra;

/// <summary>What the player sets for this device.</summary>
internal sealed class SettingsWindow(IVibration vibration) : Window
{
    /// <summary>
    /// Kept so that ShowTitle can reach the header after Build; it is null until then.
    /// </summary>
    private WindowPanel panel = null!;

    protected override bool HideUnderlyingWindows => true;

    /// <summary>
    /// The title starts empty because ShowTitle fills it in Initialize.
    /// </summary>
    protected override Element Build() => panel = new WindowPanel("", Close, spacing: 36)
    {
        Content =
        [
            Line("Icons/MusicNote", "settings.music", new Switch { Logic = [new MusicToggle()] }),
            Line("Icons/VolumeHigh", "settings.sounds", new Switch { Logic = [new SoundToggle()] }),
            Line("Icons/Vibrate", "settings.vibration", new Switch { Logic = [new VibrationToggle()] }, isShown: vibration.Service is { HapticSupported: true }),
            new Choice([]) { Logic = [new LanguageSelectionPanel()] },
            new Row(24)
            {
                Width = Length.Fill,
                Content =
                [
                    new Label("", TextRoles.Note) { Width = Length.Fill, Align = At.Left, Logic = [new VersionIndicator()] },
                    new Label("", TextRoles.Note) { Logic = [new UserIdIndicator(SceneNames.Lobby)] },
                ],
            },
        ],
    };

    protected override void Initialize()
    {
        ShowTitle();
        // The language can be changed from within this very window, so the title has to follow
        // while it is open.
        Localize.Changed += ShowTitle;
    }

    /// <summary>
    /// Undoes the subscription from Initialize. Left in place, the static event would keep the
    /// closed window alive and go on updating its title.
    /// </summary>
    protected override void BeforeClosing() => Localize.Changed -= ShowTitle;

    protected override void OnBackgroundClick() => Close();

    /// <summary>
    /// One row of icon, text and control. The label starts empty and gets its text from
    /// LocalizedText; a row with isShown false is still built but inactive, as for vibration when
    /// there is no service or no haptic support.
    /// </summary>
    private static Row Line(string icon, string textKey, Element control, bool isShown = true) => new(24)
    {
        Width = Length.Fill,
        Active = isShown,
        Content = [new Icon(icon), new Label("", TextRoles.Name) { Width = Length.Fill, Align = At.Left, Logic = [new LocalizedText(textKey)] }, control],
    };

    private void ShowTitle() => panel.Header.Text = Localize.Key("settings.header");
}
