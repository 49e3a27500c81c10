using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Framework.Tutorial;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Watch;

/// <summary>The night-watchman, sound asleep beside the basket that fills for the player.</summary>
public sealed class Watchman : Button
{
    private const float Tall = 300;
    private readonly Image body = new("Lobby/watchman@3", Tall) { Pivot = At.Bottom };
    private readonly Label snore = new("z", TextRoles.Value);

    public Watchman()
    {
        var notification = new Badge { Anchor = At.BottomRight, Offset = new Vector2(10, -100) };
        Content =
        [
            body,
            snore,
            new Element { Width = Length.Fill, Height = Length.Fill, BlocksInput = false, Content = [notification], Logic = [new HideByFeature("watch")] },
        ];
        Logic =
        [
            new TapButton(),
            new Sleep(this),
            new WatchWindowOpener(notification, body),
            new ShowByAnyFeature("watch", "quick_earnings"),
            new TutorialAnchor("watch") { HighlightShape = "Ui/hole-round" },
        ];
    }

    /// <summary>Which frame of his picture shows the basket as full as it is.</summary>
    internal static int FrameOf(IWatch watch) => watch.IsMaxCapped ? 2 : watch.CanCollect() ? 1 : 0;

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Effects/shadow"), new Rect(0, Tall * 0.87f, Tall, Tall * 0.14f), Color.White);

    private sealed class Sleep(Watchman man) : Component, IUpdated
    {
        private const float BreathSeconds = 3.2f;

        public void Update(FrameClock clock)
        {
            float way = (float)(clock.UnscaledNow / BreathSeconds % 1);
            float breath = 0.018f * MathF.Sin(way * MathF.Tau);
            man.body.Scale = new Vector2(1 - breath, 1 + breath) * (1 - (0.05f * man.Pressure));

            // Each breath sends one up from under the helmet.
            man.snore.Offset = new Vector2(30 + (50 * way), -90 - (110 * way));
            man.snore.Scale = new Vector2(0.6f + (0.7f * way));
            man.snore.Opacity = MathF.Sin(way * MathF.PI);
        }
    }
}

/// <summary>Opens the window of the night watch, and shows on its button whether there is something to collect.</summary>
/// <param name="notification">There is.</param>
/// <param name="watchman">His picture, with the basket.</param>
internal sealed class WatchWindowOpener(Element notification, Image watchman) : WindowOpener<WatchWindow>, IUpdated
{
    private const float RefreshSeconds = 0.5f;
    private float untilRefresh;

    [Inject]
    private IWatch Watch { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        untilRefresh -= clock.UnscaledDelta;
        if (untilRefresh <= 0)
        {
            untilRefresh = RefreshSeconds;
            notification.Active = Watch.CanCollect();
            watchman.FrameIndex = Watchman.FrameOf(Watch);
        }
    }
}
