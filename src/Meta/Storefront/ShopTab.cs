/*
 * Draws the shop as a stall and holds its sections in one scrolling column. The awning comes after
 * the scroll view in the content, so that goods scrolled upwards pass beneath it. Stall and Awning
 * paint from their current Size, while the scroll view takes its padding from their constants,
 * which keeps the goods between the posts when those change.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Storefront.Chests;
using Brightloom.Vantra.Meta.Storefront.DailyDeals;
using Brightloom.Vantra.Meta.Storefront.EpisodePacks;
using Brightloom.Vantra.Meta.Storefront.Gems;
using Brightloom.Vantra.Meta.Storefront.GoldPacks;

namespace Brightloom.Vantra.Meta.Storefront;

/// <summary>The stall of the town from near by: shelves to scroll through under its awning.</summary>
public sealed class ShopTab : LobbyTab
{
    public ShopTab()
        : base(LobbyTabType.Shop, "Ui/chest", new Town.Place("Lobby/shop", Color.Hex("#F2545B")))
    {
        Attach(new Stall
        {
            Content =
            [
                new ScrollView
                {
                    // The padding leaves 36 free for the post on each side. At the top it is 196 -
                    // 20 = 176, so the column begins 20 behind the lower edge of the awning.
                    Width = Length.Fill,
                    Height = Length.Fill,
                    Padding = new Edges(Stall.Post, Awning.Tall - 20, Stall.Post, 0),
                    Content =
                    [
                        new Column
                        {
                            Width = Length.Fill,
                            Anchor = At.Top,
                            Padding = new Edges(0, 0, 0, 60),
                            Content =
                            [
                                new ChestsShopLobbyTabSection(),
                                new DailyDealsShopLobbyTabSection(),
                                new GoldShopLobbyTabSection(),
                                new GemsShopLobbyTabSection(),
                                new EpisodePacksShopLobbyTabSection(),
                            ],
                        },
                    ],
                },
                new Awning(),
            ],
        });
    }

    /// <summary>Its back wall and the posts at its sides.</summary>
    private sealed class Stall : TabFront
    {
        public const float Post = 36;
        private const float Plank = 168;

        protected override void Paint(Painter painter)
        {
            // Painted from back to front: the wall, its seams, the glow, and last the posts, which
            // cover the glow at both sides.
            painter.Fill(new Rect(0, 20, Size.X, Size.Y - 20), Color.Hex("#4A2F57"));
            // The first seam lies one plank in from the left post, at 36 + 168 = 204, the next at
            // 372; they end before the right post.
            for (float x = Post + Plank; x < Size.X - Post; x += Plank)
            {
                painter.Fill(new Rect(x, 20, 5, Size.Y - 20), Color.Hex("#3D2549"));
            }

            // Wider than the stall, so the left edge is negative to centre it: a width of 1000
            // gives a glow of 1500 that starts at -250 and 300 above the top.
            float glow = Size.X * 1.5f;
            painter.Draw(painter.Pictures.Get("Effects/glow"), new Rect((Size.X - glow) / 2, -glow * 0.2f, glow, glow), Color.Hex("#FF9E4A").Fade(0.4f));
            PaintPost(painter, 0);
            PaintPost(painter, Size.X - Post);
        }

        private void PaintPost(Painter painter, float x)
        {
            // The outline fills the full width of 36, and the face on top leaves 5 of it showing
            // at each side. The shine then covers the left 7 of the face.
            painter.Fill(new Rect(x, 20, Post, Size.Y - 20), Palette.Outline);
            painter.Fill(new Rect(x + 5, 20, Post - 10, Size.Y - 20), Wood.Face);
            painter.Fill(new Rect(x + 5, 20, 7, Size.Y - 20), Wood.Shine);
        }
    }

    /// <summary>Covers the upper end of the shelves.</summary>
    private sealed class Awning : Element
    {
        public const float Tall = 196;

        public Awning()
        {
            Width = Length.Fill;
            Height = Tall;
            Anchor = At.Top;
            Solid = true;
        }

        protected override void Paint(Painter painter)
        {
            Picture cloth = painter.Pictures.Get("Shop/awning");
            // Fits a whole number of cloths by stretching or squeezing them. A width of 1000 and a
            // cloth of 300 give 3.33, rounded to 3, so each is drawn about 333 wide.
            float width = Size.X / MathF.Round(Size.X / cloth.Size.X);
            // The 1 taken off keeps rounding errors in the sum from adding another cloth at the
            // right edge.
            for (float x = 0; x < Size.X - 1; x += width)
            {
                painter.Draw(cloth, new Rect(x, 0, width, Tall), Color.White);
            }
        }
    }
}

/// <summary>What the stall is built of.</summary>
internal static class Wood
{
    /// <summary>
    /// Shelves paints its boards in these colours too, so a change here shows on both.
    /// </summary>
    public static readonly Color Face = Color.Hex("#7A4A5E");
    public static readonly Color Shine = Color.Hex("#A56A74");
}
