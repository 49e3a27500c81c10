/*
 * Checks a list of 1000 rows that builds cells only for what is seen, and how it moves by drag,
 * throw, snap, key, wheel and code. The constructor shows it with rows 100 units apart, and its
 * two callbacks count the cells created and collect the indices shown. Throw and Pull feed the
 * pointer, and steps then let the motion run out before Position is read.
 */
using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Engine.Tests.Ui;

public class ScrollTests
{
    private readonly TestInterface test = new();
    /// <summary>
    /// A set, so an index that is shown again counts once; it keeps growing until a test clears it.
    /// </summary>
    private readonly HashSet<int> shown = [];
    private readonly ScrollList<Element> list;
    private int created;

    public ScrollTests()
    {
        list = test.Show(new ScrollList<Element>(Create, (_, index) => shown.Add(index))
        {
            Width = 1000,
            Height = 1000,
            CellLength = 90,
            Spacing = 10,
            Count = 1000,
        });
        list.Anchor = Vector2.Zero;
        test.Steps(1);
    }

    [Fact]
    public void A_list_has_only_the_rows_that_are_seen()
    {
        Assert.Equal(Enumerable.Range(0, 10), shown.Order());
        shown.Clear();
        list.ScrollToIndex(500, 0);
        test.Steps(1);
        // Row 500 comes to the middle: 50045 - 500 puts the view at 49545 to 50545, which cuts
        // rows 495 and 505 and so shows 11.
        Assert.Equal(Enumerable.Range(495, 11), shown.Order());
        // The far rows reuse the cells of the first ones, with at most one more created.
        Assert.InRange(created, 10, 11);
    }

    [Fact]
    public void A_list_that_grows_fills_its_new_room()
    {
        list.Height = 1500;
        test.Steps(1);
        Assert.Equal(Enumerable.Range(0, 15), shown.Order());
    }

    [Fact]
    public void A_thrown_list_runs_on_and_stops_at_a_touch_that_chooses_nothing()
    {
        bool isChosen = false;
        foreach (Element cell in list.Cells)
        {
            cell.Touch.Clicked += _ => isChosen = true;
        }

        Throw(-60);
        float left = list.Position;
        test.Steps(10);
        Assert.True(list.Position > left + 100);
        // The touch that stops the list must not count as a click on the cell under it.
        test.Click(500, 500);
        float stopped = list.Position;
        test.Steps(10);
        Assert.Equal(stopped, list.Position);
        Assert.False(isChosen);
    }

    [Fact]
    public void Pulled_over_its_end_it_resists_and_comes_back()
    {
        Pull(600);
        // Pulled 600 past the start, the list follows only part of the way.
        Assert.InRange(list.Position, -400, -100);
        test.Loop.Input.PointerUp(new Vector2(500, 900));
        test.Steps(60);
        Assert.Equal(0, list.Position);
    }

    /// <summary>
    /// With pages of 1000 the halfway point is 500, so 400 falls back to 0 and 600 goes on to 1000.
    /// </summary>
    [Theory]
    [InlineData(-400, 0)]
    [InlineData(-600, 1000)]
    public void Where_it_snaps_it_rests_on_the_nearest_page(float pulled, float expected)
    {
        list.Snap = 1000;
        Pull(pulled);
        test.Steps(10);
        test.Loop.Input.PointerUp(new Vector2(500, 900 + pulled));
        test.Steps(60);
        Assert.Equal(expected, list.Position);
    }

    /// <summary>
    /// The end is 1000 x 100 - 10 - 1000 = 98990, since no gap follows the last row; a page down
    /// moves 850 of the 1000 seen.
    /// </summary>
    [Theory]
    [InlineData(Key.End, 98990)]
    [InlineData(Key.PageDown, 850)]
    [InlineData(Key.Home, 0)]
    public void Keys_and_wheel_move_the_list_under_the_pointer(Key key, float expected)
    {
        test.Loop.Input.PointerMove(new Vector2(500, 500));
        test.Loop.Input.KeyDown(key);
        test.Steps(60);
        Assert.Equal(expected, list.Position, 0.1f);
        // The wheel is turned away from the edge the key has led to, as at an edge the other
        // direction could not move the list.
        test.Loop.Input.Report(new InputEvent(InputEventKind.Wheel, new Vector2(500, 500), Wheel: expected > 1000 ? 1 : -1));
        test.Steps(60);
        Assert.NotEqual(expected, list.Position, 1f);
    }

    [Fact]
    public void A_locked_list_is_moved_by_code_only()
    {
        list.Locked = true;
        Throw(-60);
        Assert.Equal(0, list.Position);
        list.ScrollTo(500);
        test.Steps(60);
        Assert.Equal(500, list.Position);
    }

    private Element Create()
    {
        created++;
        return new Element();
    }

    private void Throw(float perStep)
    {
        test.Loop.Input.PointerDown(new Vector2(500, 900));
        for (int i = 1; i <= 8; i++)
        {
            test.Loop.Input.PointerMove(new Vector2(500, 900 + (i * perStep)));
            test.Steps(1);
        }

        test.Loop.Input.PointerUp(new Vector2(500, 900 + (8 * perStep)));
        test.Steps(1);
    }

    /// <summary>
    /// Leaves the pointer down, so the caller has to send the release.
    /// </summary>
    private void Pull(float way)
    {
        test.Loop.Input.PointerDown(new Vector2(500, 900));
        test.Loop.Input.PointerMove(new Vector2(500, 900 + way));
        test.Steps(1);
    }
}
