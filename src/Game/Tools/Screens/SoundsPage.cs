/*
 * Builds a page where the sounds of SoundTable can be played and compared. SoundsPage loads their
 * groups, then sorts the sounds by folder into three tabs, with a SoundButton for each. A click
 * starts or stops the sound and sets its played time; Playhead then moves that time on each frame
 * and asks for a repaint, and Paint turns it into gold bars. They share the button's fields played
 * and shape, where null means not playing and not yet known.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Sound;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Vibration;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Every sound of the game by its id, to be heard and seen, with the player's switches and a fader for each part of the mix.</summary>
internal sealed class SoundsPage : Component
{
    [Inject]
    private SoundTable Table { get; set; } = null!;

    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    [Inject]
    private ISoundParameterApplier Mix { get; set; } = null!;

    [Inject]
    private ISoundDevice Device { get; set; } = null!;

    protected override void OnStart()
    {
        // Load is called for each sound and not once for each group, so sounds that share a group
        // ask for it again. The buttons later ask this same device for their shapes.
        foreach (SoundSettings sound in Table.Sounds.Values)
        {
            Device.Load(SoundLibrary.GroupOf(sound.Path));
        }

        var tabs = new SectionTabs("Interface", "Battle", "Music");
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
                new Row(20) { Width = Length.Fill, Content = [.. new[] { "Ui", "Battle", "Music" }.Select(BuildFader)] },
                tabs,
                new Element { Width = Length.Fill, Height = Length.Fill, Content = [.. tabs.Group.Pages] },
            ],
        });
    }

    /// <summary>Lets one part of the mix be tried louder or softer against the others.</summary>
    private ValueSlider BuildFader(string part) => new(value => Mix.ApplyParameter(new GlobalSoundParameter(part, value))) { Value = 1 };

    /// <summary>
    /// Picks sounds by the start of their path, not by their id, and upper and lower case count. A
    /// sound outside the four folders named in OnStart gets no button.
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

/// <summary>
/// Plays a sound and shows its volume from beginning to end. What goes on by itself, such as music, stops at the second click.
/// </summary>
internal sealed class SoundButton : Button
{
    private const int Bars = 36;

    private readonly string path;
    private readonly bool goesOn;
    private readonly ISoundDevice device;
    private SoundShape? shape;
    /// <summary>
    /// Seconds since the click that started the sound. The provider is not asked whether it still
    /// plays: only clicks and Playhead change this.
    /// </summary>
    private float? played;

    public SoundButton(string id, string path, ISoundProvider sounds, ISoundDevice device)
    {
        this.path = path;
        this.device = device;
        goesOn = !path.StartsWith("Ui/", StringComparison.Ordinal) && !path.StartsWith("Battle/", StringComparison.Ordinal);
        Width = Length.Fill;
        Height = 148;
        Padding = new Edges(18, 10, 18, 0);
        Attach(new Label(id, TextRoles.Note) { Anchor = At.TopLeft, Width = Length.Fill, Align = At.Left, Shrinks = true });
        Add(new Playhead(this));
        Clicked += () =>
        {
            // A second click on music stops it. A short sound is not stopped here: each click
            // plays it again and sends the gold back to the start.
            bool stops = goesOn && played is not null;
            if (stops)
            {
                sounds.TryStopSound(id);
            }
            else
            {
                sounds.TryPlaySound(id);
            }

            played = stops ? null : 0;
            Invalidate(Change.Look);
        };
    }

    protected override void Paint(Painter painter)
    {
        Picture block = painter.Pictures.Get("Ui/block");
        painter.Draw(block, new Rect(0, 0, Size.X, Size.Y), Color.Mix(IsHovered ? Palette.Raised : Palette.Panel, Color.White, Pressure * 0.2f));
        float width = (Size.X - 36) / Bars;
        // Bars up to this number are gold. For a sound of 2 seconds, 0.5 seconds give 0.5 / 2 * 36
        // = 9, so bars 0 to 9 are gold; music at 2.5 seconds wraps round to the same place. With
        // -1 no bar is gold.
        float done = played is not { } time || shape is null ? -1 : time % shape.Seconds / shape.Seconds * Bars;
        for (int i = 0; i < Bars; i++)
        {
            // A peak of 0, or a shape not yet known, still leaves a bar 6 high; a peak of 1 gives
            // 121.
            float height = 6 + ((shape?.Peaks[i] ?? 0) * 115);
            Color color = i <= done ? Palette.Gold : shape?.Peaks[i] > 0.71f ? Palette.Danger : Palette.Gem.Fade(0.75f);
            painter.Fill(new Rect(18 + (i * width), Size.Y - 16 - height, width - 2, height), color);
        }
    }

    /// <summary>Moves the gold over the bars while the sound plays.</summary>
    private sealed class Playhead(SoundButton button) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            // Asks the device again on each frame until it has a shape, which is then kept.
            if (button.shape is null && (button.shape = button.device.ShapeOf(button.path, Bars)) is not null)
            {
                button.Invalidate(Change.Look);
            }

            if (button.played is not null)
            {
                button.played += clock.UnscaledDelta;
                // While the shape is null the comparison is false, so the time runs on and the
                // gold is at the right bar when the shape comes.
                button.played = !button.goesOn && button.played > button.shape?.Seconds ? null : button.played;
                button.Invalidate(Change.Look);
            }
        }
    }
}
