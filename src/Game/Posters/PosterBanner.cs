/*
 * Shows the game's own posters as a banner ad on a separate canvas. ShowAd builds the canvas
 * around a Strip, whose Changer draws a poster, poses it on each update and moves on to the next
 * when its duration is over. A tap destroys the canvas, and a later ShowAd may put up a new one
 * that begins with the first poster again.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Framework.Ads;
using Keystave;

namespace Brightloom.Vantra.Posters;

/// <summary>The posters in a strip at the upper edge, one after the other. A tap takes it away.</summary>
internal sealed class PosterBanner(GameLoop loop, IFeatureSet features) : IAdsModule
{
    /// <summary>Above all windows, below the tools of developers.</summary>
    private const int CanvasOrder = 240;

    /// <summary>
    /// Still set after a tap has destroyed the canvas, which is why ShowAd tests Exists and not
    /// only for null.
    /// </summary>
    private Canvas? canvas;

    public AdType Type => AdType.Banner;

    public bool IsAvailable => true;

    public void RequestAd()
    {
    }

    public void ShowAd()
    {
        // A visible banner isn't doubled. Only a feature that is present and suspended holds the
        // banner back; a missing one doesn't.
        if (canvas is not { Exists: true } && features.GetFeature<AdvertisingFeature>() is not { IsSuspended: true })
        {
            canvas = loop.Scenes.Survivors.Attach(new Canvas(loop.Ui, CanvasOrder, "Banner") { Content = [new Strip()] });
            canvas.FindBelow<Strip>()[0].Touch.Clicked += _ => canvas.Destroy();
        }
    }

    private sealed class Strip : Element
    {
        private const float Tall = 150;

        public Strip()
        {
            Width = Length.Fill;
            Height = Tall;
            Anchor = At.Top;
            Solid = true;
            Logic = [new Changer(this)];
        }

        protected override void Paint(Painter painter) => painter.Fill(new Rect(0, 0, Size.X, Size.Y), Color.Black);

        private sealed class Changer(Strip strip) : Component, IUpdated
        {
            private int shown;
            /// <summary>
            /// Set by Show, which OnCreated calls; Update relies on that having happened before.
            /// </summary>
            private MovingPicture scene = null!;
            private Element? content;
            private float seconds;

            public void Update(FrameClock clock)
            {
                seconds += clock.UnscaledDelta;
                if (seconds >= scene.Duration)
                {
                    shown++;
                    Show();
                }

                // After a change seconds is 0 again, so the new scene is posed at its beginning
                // within the same update.
                scene.Pose(seconds);
            }

            protected override void OnCreated() => Show();

            private void Show()
            {
                // The counter only grows and the remainder wraps it: with five posters, 5 leads
                // back to the first.
                Poster poster = PosterBook.All[shown % PosterBook.All.Length];
                seconds = 0;
                scene = poster.Draw();
                // 150 / 920 is about 0.163, which makes the scene of 860 by 920 about 140 wide in
                // the strip.
                scene.Scale = new Vector2(Tall / PosterBook.Size.Y);
                content?.Destroy();
                content = strip.Attach(new Row(28)
                {
                    Content =
                    [
                        new Element { Width = PosterBook.Size.X * scene.Scale.X, Height = Tall, Content = [scene] },
                        new Label(Localize.Key($"poster.{poster.Id}.title"), TextRoles.Name),
                    ],
                });
            }
        }
    }
}
