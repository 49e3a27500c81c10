/*
 * Builds a page of settings, with switches and checks in one panel and a slider, a choice and text
 * boxes in another. The values live only in the controls: nothing is read from or saved to the
 * game's settings. The one link between controls is the slider, which writes its value into the
 * label beside it.
 */
namespace Brightloom.Vantra.Tools.Screens.Controls;

internal static class SettingsPage
{
    public static Element Build()
    {
        // Made before the tree because the slider's callback needs it. The text has to agree with
        // the slider's starting value of 65, and the fixed width leaves the same room for 5% as
        // for 100%.
        var loudness = new Label("65%", TextRoles.Value) { Width = 110 };
        return new Column(32)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            MaxSize = new(1080, 4000),
            Padding = new Edges(40, 40, 40, 40),
            Content =
            [
                new Header("Settings"),
                new Panel
                {
                    Width = Length.Fill,
                    Content =
                    [
                        Line("Icons/MusicNote", "Music", new Switch(isOn: true)),
                        Line("Icons/VolumeHigh", "Sounds", new Switch()),
                        Line("Icons/Vibrate", "Vibration", new Switch(isOn: true) { Interactable = false }),
                        Line("Icons/EyeOutline", "Show damage numbers", new Check(isOn: true)),
                        Line("Icons/FlashOff", "Calm effects", new Check()),
                    ],
                },
                new Panel
                {
                    Width = Length.Fill,
                    Content =
                    [
                        new Row(24)
                        {
                            // The slider moves in steps of 5 up to 100.
                            Width = Length.Fill,
                            Content =
                            [
                                new Icon("Icons/VolumeMedium"),
                                new ValueSlider(value => loudness.Text = $"{value}%") { Most = 100, Step = 5, Value = 65 },
                                loudness,
                            ],
                        },
                        new Choice(["English", "Deutsch", "Français", "Português do Brasil"], 0),
                        new TextBox("Your name") { MostCharacters = 20 },
                        new TextBox { Text = "Wilhelmina Threadneedle" },
                    ],
                },
                new Label("Version 0.1 · made of wool and light", TextRoles.Note),
            ],
        };
    }

    /// <summary>
    /// The name takes the spare width, which pushes the controls to the right edge and lines them
    /// up across rows.
    /// </summary>
    private static Row Line(string icon, string name, Element control) => new(24)
    {
        Width = Length.Fill,
        Content = [new Icon(icon), new Label(name, TextRoles.Name) { Width = Length.Fill, Align = At.Left }, control],
    };
}
