/*
 * Checks how much of the land the camera shows on screens of different shapes, how it changes its
 * size over time and where it stops at the borders. All tests share one screen, camera and holder,
 * set up with size 10. A resized screen takes effect through Advance, and zero seconds are enough
 * for that.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Arena;

namespace Brightloom.Vantra.Battle.Tests.Show.Arena;

public sealed class CameraHolderTests
{
    private readonly Screen screen = new();
    private readonly Camera camera;
    private readonly CameraHolder holder;

    public CameraHolderTests()
    {
        camera = new Camera(screen);
        holder = new CameraHolder(camera, screen);
        // The size is half the height seen, so 10 shows 20 units. On an upright screen of 9 to 16
        // that is 11.25 wide; a taller one keeps this width and sees 25 high, while a wide one
        // keeps 20 and sees 35.56 across.
        holder.SetUp(10);
    }

    [Theory]
    [InlineData(1080, 1920, 11.25, 20)]
    [InlineData(1080, 2400, 11.25, 25)]
    [InlineData(1920, 1080, 35.56, 20)]
    public void An_upright_picture_keeps_its_width_and_a_wide_one_its_height(float width, float height, float seenWidth, float seenHeight)
    {
        screen.Resize(new Vector2(width, height));
        holder.Advance(0);
        Assert.Equal((seenWidth, seenHeight), (camera.Seen.X, camera.Seen.Y), (a, b) => Vector2.Distance(new(a.Item1, a.Item2), new(b.Item1, b.Item2)) < 0.01f);
    }

    [Fact]
    public void It_gets_to_a_new_size_in_the_given_time()
    {
        holder.ChangeOrthographicSize(14, 2, Ease.Linear);
        var sizes = new List<float>();
        for (int i = 0; i < 3; i++)
        {
            // The size is read before each advance, so the first value is the one at the start:
            // linear from 10 to 14 in 2 seconds gives 12 after one.
            sizes.Add(camera.Size);
            holder.Advance(1);
        }

        Assert.Equal([10, 12, 14], sizes);
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1080, 2600)]
    [InlineData(1600, 1200)]
    [InlineData(2560, 1080)]
    public void It_never_shows_more_than_the_walls_beside_the_land(float width, float height)
    {
        screen.Resize(new Vector2(width, height));
        holder.Advance(0);
        var seen = new SeenArea(() => camera.Seen);
        foreach (LevelShape level in Nights.All.Select(night => night.Land).Where(level => !level.Boundaries.AreUnrestricted))
        {
            seen.Confine(level);
            StageBoundariesData land = level.Boundaries;
            // Corners far above and below the land press the picture against its edges as hard as
            // possible.
            foreach (Vector2 corner in (Vector2[])[new(land.MinX, 90), new(land.MaxX, -90)])
            {
                Vector2 middle = seen.Clamp(corner, seen.Size);
                // How far the picture reaches past the left or right edge, whichever is more; a
                // negative value means that it ends inside the land. Up to 2 units are allowed, or
                // half the difference where the picture is wider: 35 seen over a land of 25 leaves
                // 5 on either side.
                float beyond = Math.Max(middle.X + (camera.Seen.X / 2) - land.MaxX, land.MinX - middle.X + (camera.Seen.X / 2));

                // Where the land is narrower than the picture, both walls are seen alike.
                Assert.InRange(beyond, -100, Math.Max(2, (camera.Seen.X - land.Size.X) / 2) + 0.01f);
            }
        }
    }
}
