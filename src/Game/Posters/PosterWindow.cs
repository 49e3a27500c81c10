/*
 * Plays a poster's moving picture over a countdown and reports whether it ran to its end. Update
 * adds up the watched time, and ShowScene derives the pose, the meter and the seconds left from
 * it. At the full duration ShowScene answers true and closes the window; closing earlier answers
 * false through BeforeClosing. PosterSheet only lays out the picture between two localized texts.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Framework;

namespace Brightloom.Vantra.Posters;

/// <summary>Shows a poster until its end. It stands still while the player looks at something else.</summary>
internal sealed class PosterWindow(IApplicationFocusChecker focus) : Window<PosterWindow.Options>, IUpdated
{
    /// <summary>
    /// Both the end of the scene and the closing of the window try to answer; the first answer
    /// stands.
    /// </summary>
    private readonly TaskCompletionSource<bool> watchedToEnd = new();
    private readonly Meter left = new(Palette.Gold) { Width = 700, Height = 88 };
    private MovingPicture scene = null!;
    /// <summary>
    /// Time watched so far, not time since opening: it stops growing whenever the condition in
    /// Update fails.
    /// </summary>
    private float seconds;

    /// <summary>False when it was left before.</summary>
    public Task<bool> WatchedToEnd => watchedToEnd.Task;

    protected override UiRootType RootType => UiRootType.Global;

    protected override WindowBackground Background => WindowBackground.Clear;

    public void Update(FrameClock clock)
    {
        if (focus.IsFocused && IsShown && !IsClosing)
        {
            // Unscaled time keeps the countdown running at its own pace even when game time is
            // slowed or stopped.
            seconds += clock.UnscaledDelta;
            ShowScene();
        }
    }

    protected override Element Build()
    {
        // Kept in a field because ShowScene poses this same picture on later frames; it has to
        // exist before Initialize runs.
        scene = WindowOptions.Poster.Draw();
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                new Backdrop(),
                new Column(44)
                {
                    Content =
                    [
                        new PosterSheet(WindowOptions.Poster.Id, scene),
                        new Row(28)
                        {
                            Content = [left, new ActionButton(icon: "Ui/close", clicked: Close) { Width = 128, Height = 112, MinSize = default, BreaksOff = true, Logic = [new BackButton()] }],
                        },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Sets the first pose, meter and label before any time has been counted.
    /// </summary>
    protected override void Initialize() => ShowScene();

    protected override void BeforeClosing() => watchedToEnd.TrySetResult(false);

    private void ShowScene()
    {
        // The last frame may overshoot the duration, so the pose is held at the end.
        scene.Pose(Math.Min(seconds, scene.Duration));
        left.Value = seconds / scene.Duration;
        // Rounds up, so the label reaches 0 only when the scene is over: with a duration of 15 and
        // 10.2 seconds watched, 4.8 are left and 5 is shown.
        int secondsLeft = Math.Max(0, (int)MathF.Ceiling(scene.Duration - seconds));
        left.Label.Text = WindowOptions.HasReward ? Localize.Key("poster.left", secondsLeft) : $"{secondsLeft}";
        if (seconds >= scene.Duration)
        {
            // Must come before Close, whose BeforeClosing would otherwise answer false for a
            // poster watched to its end.
            watchedToEnd.TrySetResult(true);
            Close();
        }
    }

    public sealed record Options(Poster Poster, bool HasReward) : IWindowOptions<PosterWindow>;
}

/// <summary>A poster as it hangs on the wall: its scene between its name and what it promises.</summary>
internal sealed class PosterSheet : Element
{
    private static readonly TextStyle Title = new(76, FontWeight.Heavy, Palette.Outline);
    private static readonly TextStyle Promise = new(46, FontWeight.Bold, Palette.Outline);

    public PosterSheet(string id, MovingPicture scene)
    {
        Width = 980;
        Height = 1400;
        Content =
        [
            new Image("Posters/sheet") { Width = Length.Fill, Height = Length.Fill },
            new Column(26)
            {
                Content =
                [
                    new Label(Localize.Key($"poster.{id}.title"), Title) { Width = 840, Height = 170, Wraps = true },
                    scene,
                    new Label(Localize.Key($"poster.{id}.promise"), Promise) { Width = 820, Height = 120, Wraps = true },
                ],
            },
        ];
    }
}
