/*
 * Builds the lobby tab for the stat and perk rows by stacking two children in a painted frame: the
 * scroll view that lists and sells them, and a beam across the top. The frame paints only the
 * backdrop and posts, while the padding of the list's element keeps the rows between them.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>The loom of the town from near by. Its cloth grows upwards with all that the player weaves into the hero.</summary>
public sealed class EvolveTab : LobbyTab
{
    public EvolveTab()
        : base(LobbyTabType.Evolve, "Lobby/icon-loom", new Town.Place("Lobby/loom", Color.Hex("#39C6B3")))
    {
        Attach(new LoomFrame
        {
            Content =
            [
                new Element { Width = Length.Fill, Height = Length.Fill, Padding = new Edges(LoomFrame.Post, 50, LoomFrame.Post, 0), Logic = [new EvolveItemsScrollView()] },
                new Beam(),
            ],
        });
    }

    /// <summary>Two posts with the dark workshop between them.</summary>
    private sealed class LoomFrame : TabFront
    {
        /// <summary>
        /// Also the list's side padding, so a change here moves painted posts and rows together.
        /// </summary>
        public const float Post = 54;

        protected override void Paint(Painter painter)
        {
            painter.Fill(new Rect(0, 20, Size.X, Size.Y - 20), Color.Hex("#1D1640"));
            PaintPost(painter, 0);
            PaintPost(painter, Size.X - Post);
        }

        private void PaintPost(Painter painter, float x)
        {
            // Order matters, as each fill covers part of the last: the outline is 54 wide, the
            // wood 54 - 12 = 42, leaving 6 on either side, and the light strip takes the wood's
            // left 9.
            painter.Fill(new Rect(x, 20, Post, Size.Y - 20), Palette.Outline);
            painter.Fill(new Rect(x + 6, 20, Post - 12, Size.Y - 20), Color.Hex("#A5606A"));
            painter.Fill(new Rect(x + 6, 20, 9, Size.Y - 20), Color.Hex("#C98A8A"));
        }
    }

    /// <summary>Holds the threads above.</summary>
    private sealed class Beam : Element
    {
        public Beam()
        {
            Width = Length.Fill;
            // Reaches 34 below the list's top padding of 50, so the two overlap there.
            Height = 84;
            Anchor = At.Top;
            Solid = true;
        }

        protected override void Paint(Painter painter) => painter.Draw(painter.Pictures.Get("Loom/beam"), new Rect(0, 0, Size.X, Size.Y), Color.White);
    }
}
