/*
 * Lists the sounds of the sound table as buttons on three pages, with switches for music, sound
 * and vibration above them. OnStart first asks the device to load the groups of all listed sounds,
 * then builds a page for each tab by the folder in the sound's path. The buttons get the sound
 * provider and the device.
 */
using Brightloom.Engine.Sound;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Sound.Settings;
using Brightloom.Framework.Vibration;
using Brightloom.Vantra.Audio;

namespace Brightloom.Vantra.Tools.Screens.Sounds;

/// <summary>Every sound of the game by its id, to be heard and seen, with the player's switches.</summary>
internal sealed class SoundsPage : Component
{
    [Inject]
    private SoundTable Table { get; set; } = null!;

    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    [Inject]
    private ISoundDevice Device { get; set; } = null!;

    protected override void OnStart()
    {
        // Goes through the whole table, not just the page in view, so that sounds on the other
        // tabs are requested up front too.
        foreach (SoundSettings sound in Table.Sounds.Values)
        {
            Device.Load(SoundLibrary.GroupOf(sound.Path));
        }

        var tabs = new SectionTabs("Interface", "Battle", "Music");
        // The pages must be in the order of the tab names above. The same objects are placed in
        // the content below, where they share one space, while the tab group holds them as its
        // pages.
        tabs.Group.Pages = [BuildPage("Ui/"), BuildPage("Battle/"), BuildPage("Music/", "Snapshots/")];
        ((Element)Object).Attach(new Column(24)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            MaxSize = new(1080, 4000),
            Padding = new Edges(32, 36, 32, 36),
            Content =
            [
                new Header("Sounds"),
                new Row(20)
                {
                    Content =
                    [
                        new Icon("Icons/MusicNote"), new Switch { Logic = [new MusicToggle()] },
                        new Icon("Icons/VolumeHigh"), new Switch { Logic = [new SoundToggle()] },
                        new Icon("Icons/Vibrate"), new Switch { Logic = [new VibrationToggle()] },
                    ],
                },
                tabs,
                new Element { Width = Length.Fill, Height = Length.Fill, Content = [.. tabs.Group.Pages] },
            ],
        });
    }

    /// <summary>
    /// Takes the sounds whose path starts with one of the folders, case included: "Battle/hit" goes
    /// on the Battle page, "battle/hit" on none. A sound in a folder that no tab names is not
    /// shown, so a new folder must be added to a page. The buttons are made once, from the table as
    /// it is at that moment.
    /// </summary>
    private ScrollView BuildPage(params string[] folders) => new()
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content =
        [
            new Grid(3, 14)
            {
                Anchor = At.Top,
                Width = Length.Fill,
                Stretches = true,
                Content =
                [
                    .. Table.Sounds
                        .Where(sound => folders.Any(folder => sound.Value.Path.StartsWith(folder, StringComparison.Ordinal)))
                        .Select(sound => new SoundButton(sound.Key, sound.Value.Path, Sounds, Device)),
                ],
            },
        ],
    };
}
