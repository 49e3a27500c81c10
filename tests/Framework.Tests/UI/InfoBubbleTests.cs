/*
 * Drives a whole game through pointer, wheel and focus input to check when an info bubble appears,
 * when it goes and where it lies. Tests call Begin first, which puts an icon on a canvas and taps
 * it, so they start with the bubble already shown. They then act, let time pass with Play so that
 * showing or hiding can finish, and read the bubble's state and the list of changes filled by its
 * VisibilityChanged event. xUnit makes a new instance for each case, so bubble and list start
 * fresh.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Framework.Tests.UI;

public sealed class InfoBubbleTests
{
    /// <summary>
    /// A point on the 1080 x 1920 screen that has to stay clear of both the icon and the bubble, or
    /// a tap here would not count as turning away.
    /// </summary>
    private static readonly Vector2 Elsewhere = new(540, 1500);
    private TestGame game = null!;
    private readonly SampleBubble bubble = new();
    private readonly List<bool> changes = [];
    private Button icon = null!;
    private Canvas canvas = null!;

    [Theory]
    [InlineData("tap the icon", true)]
    [InlineData("tap the bubble", true)]
    [InlineData("tap elsewhere", false)]
    [InlineData("drag the bubble", false)]
    [InlineData("leave the bubble", false)]
    [InlineData("turn the wheel over the bubble", false)]
    [InlineData("the icon goes", false)]
    [InlineData("open a window, the pointer still on the icon", false)]
    [InlineData("walk away by keys, the pointer still on the icon", false)]
    public void It_stays_until_the_player_turns_away(string action, bool stays)
    {
        Begin();
        Assert.Equal([true], changes);
        Vector2 onBubble = bubble.BoundsOnCanvas().Center;
        switch (action)
        {
            case "tap the icon":
                Tap(icon.BoundsOnCanvas().Center);
                break;
            case "tap the bubble":
                Tap(onBubble);
                break;
            case "tap elsewhere":
                Tap(Elsewhere);
                break;
            case "drag the bubble":
                game.Loop.Input.PointerDown(onBubble);
                // Moves 5 to 45 units to the right, one step of the loop for each move, and never
                // lifts the pointer: the drag alone has to hide the bubble.
                for (int i = 1; i < 10; i++)
                {
                    game.Loop.Input.PointerMove(onBubble + new Vector2(i * 5, 0));
                    game.Loop.Step();
                }

                break;
            case "leave the bubble":
                // The pointer must first be seen over the bubble, hence the step in between; only
                // then is the next move a departure.
                game.Loop.Input.PointerMove(onBubble);
                game.Loop.Step();
                game.Loop.Input.PointerMove(Elsewhere);
                break;
            case "turn the wheel over the bubble":
                game.Loop.Input.Report(new InputEvent(InputEventKind.Wheel, onBubble, Wheel: 1));
                break;
            case "open a window, the pointer still on the icon":
                // A solid element over the whole canvas stands for the window. It is destroyed
                // again after 0.1 seconds, since it would otherwise swallow the tap on the icon at
                // the end of the test.
                Element window = canvas.Attach(new Element { Width = Length.Fill, Height = Length.Fill, Solid = true });
                game.Play(0.1);
                window.Destroy();
                break;
            case "walk away by keys, the pointer still on the icon":
                // Only the focus moves to another button; the pointer stays where the opening tap
                // left it.
                game.Loop.Ui.Focus.Set(canvas.Attach(new Button { Width = 100, Height = 100, Anchor = At.Top }));
                break;
            default:
                icon.Active = false;
                break;
        }

        game.Play(0.3);
        // The list also shows that nothing is told twice: a second tap on the icon keeps the
        // bubble and adds no further true.
        Assert.Equal(stays ? [true] : [true, false], changes);
        Assert.Equal(stays, bubble.Active);
        // After hiding, the icon must be able to bring the bubble back. Where the icon itself was
        // switched off, the same tap must show nothing, so the expected value is the icon's own
        // state.
        Tap(icon.BoundsOnCanvas().Center);
        game.Play(0.3);
        Assert.Equal(icon.Active, bubble.IsShown);
    }

    [Fact]
    public void What_is_in_it_can_be_explained_as_well()
    {
        Begin();
        var inner = new SampleBubble();
        // Both buttons share one inner bubble, so tapping the second one moves a bubble that is
        // already open for the first.
        Button[] things = [.. Enumerable.Range(0, 2).Select(_ => new Button { Width = 80, Height = 80, Logic = [new TapForInfoBubble(inner)] })];
        bubble.Attach(things[0]);
        bubble.Attach(things[1]);
        game.Play(0.3);

        foreach (Button thing in things)
        {
            Tap(thing.BoundsOnCanvas().Center);
            game.Play(0.3);
            // A tap inside the outer bubble must not count as a tap elsewhere for it, and the
            // inner one has to survive the change from one button to the next.
            Assert.True(bubble.IsShown && inner.IsShown);
        }

        Tap(Elsewhere);
        game.Play(0.3);
        Assert.False(bubble.Active || inner.Active);
    }

    [Fact]
    public void It_stays_for_as_long_as_it_must()
    {
        Begin();
        bubble.BlocksHiding = true;

        Tap(Elsewhere);
        game.Play(0.3);

        Assert.True(bubble.Active);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0)]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    public void At_every_edge_it_is_wholly_on_the_screen_and_beside_its_icon(float x, float y)
    {
        Begin();
        var other = new Element { Width = 100, Height = 100, Anchor = new Vector2(x, y) };
        canvas.Attach(other);
        game.Loop.Step();

        // Called while the bubble is still shown at the icon, so it moves without hiding first:
        // the changes read true, true with no false between them.
        bubble.ShowAt(other);
        game.Play(0.3);

        Rect place = bubble.BoundsOnCanvas();
        // Cutting a rectangle to the screen leaves it unchanged only if it lies wholly inside.
        Assert.Equal(place, place.Intersect(new Rect(0, 0, 1080, 1920)));
        Assert.True(place.Intersect(other.BoundsOnCanvas()).IsEmpty);
        Assert.Equal([true, true], changes);
    }

    private void Begin()
    {
        game = new TestGame();
        icon = new Button { Width = 100, Height = 100, Logic = [new TapForInfoBubble(bubble)] };
        canvas = new Canvas(game.Loop.Ui) { Content = [icon] };
        game.Loop.Scenes.Register("Lobby", scene => scene.Attach(canvas));
        game.Loop.Scenes.Load("Lobby");
        // This step comes before the tap, which needs the icon's place on the canvas.
        game.Loop.Step();
        bubble.VisibilityChanged += changes.Add;
        Tap(icon.BoundsOnCanvas().Center);
        game.Play(0.3);
    }

    private void Tap(Vector2 at)
    {
        // Down and up fall into separate steps, so the loop sees a held pointer before the
        // release.
        game.Loop.Input.PointerDown(at);
        game.Loop.Step();
        game.Loop.Input.PointerUp(at);
        game.Loop.Step();
    }

    private sealed class SampleBubble : InfoBubble
    {
        public SampleBubble()
        {
            Content = [new Element { Width = 500, Height = 200 }];
        }
    }
}
