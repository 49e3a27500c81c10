/*
 * Runs a list of shots on one clock. The constructor lays out frame and text, adds Playing and
 * shows the first picture at second 0. From then on Playing's Update moves Seconds forward, has
 * Show pick and pose the shot for that time, and raises Ended once the total length is reached.
 * While IsPaused is set, neither time nor picture moves.
 */
namespace Brightloom.Vantra.Flow.Intro;

/// <summary>Plays a story once, framed like the pictures of a book, with its text below.</summary>
internal sealed class StoryFilm : Column
{
    private const float Fade = 0.35f;
    private readonly StoryShot[] shots;
    private readonly Label text;

    public StoryFilm(StoryShot[] shots)
        : base(36)
    {
        this.shots = shots;
        Content =
        [
            new Element
            {
                Width = 980,
                Height = 1200,
                Content =
                [
                    new Element { Width = Length.Fill, Height = Length.Fill, Margin = 26, Clips = true, Content = shots },
                    new Image("Intro/frame") { Width = Length.Fill, Height = Length.Fill },
                ],
            },
            text = new Label("", TextRoles.Name with { Size = 50 }) { Width = 960, Height = 210, Wraps = true, LineSpacing = 1.1f },
        ];
        Add(new Playing(this));
        // Comes last because Show writes to text.
        Show();
    }

    public event Action? Ended;

    /// <summary>How much of it was played.</summary>
    public float Seconds { get; private set; }

    public bool IsPaused { get; set; }

    private void Show()
    {
        float at = Seconds;
        foreach (StoryShot shot in shots)
        {
            // With two shots of 5 seconds and Seconds at 6, the first sees 6 and is hidden, the
            // second sees 1 and plays. The start counts as inside and the end as outside, so no
            // two overlap.
            shot.Active = at >= 0 && at < shot.Duration;
            if (shot.Active)
            {
                // Fades in and out at the ends of a shot: 0.5 at 0.175 s.
                float visible = Math.Clamp(Math.Min(at, shot.Duration - at) / Fade, 0, 1);
                shot.Pose(at);
                shot.Opacity = visible;
                text.Text = Localize.Key(shot.TextKey);
                text.Opacity = visible;
            }

            at -= shot.Duration;
        }
    }

    private sealed class Playing(StoryFilm film) : Component, IUpdated
    {
        private bool hasEnded;

        public void Update(FrameClock clock)
        {
            if (film.IsPaused || hasEnded)
            {
                return;
            }

            film.Seconds += clock.UnscaledDelta;
            film.Show();
            if (film.Seconds >= film.shots.Sum(shot => shot.Duration))
            {
                // Set before the event, so a handler that throws doesn't get it raised again.
                hasEnded = true;
                film.Ended.Raise();
            }
        }
    }
}

/// <summary>One scene of a story.</summary>
internal sealed class StoryShot : MovingPicture
{
    /// <param name="textKey">What is told meanwhile.</param>
    public StoryShot(string textKey, float duration, Action<float> pose, params ReadOnlySpan<Element?> content)
        : base(duration, pose)
    {
        TextKey = textKey;
        Width = Length.Fill;
        Height = Length.Fill;
        Content = content;
    }

    public string TextKey { get; }
}
