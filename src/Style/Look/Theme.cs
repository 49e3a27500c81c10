using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Style.Look;

/// <summary>
/// The looks of everything that windows are made of: change them here and all windows follow. Colours have their names in
/// <see cref="Palette"/>, texts in <see cref="TextRoles"/>, the colours of buttons in <see cref="ButtonTone"/>.
/// </summary>
public static class Theme
{
    /// <summary>The place of a scene's windows, with the way they come and go: <c>scene.Add(Theme.Windows(loop.Ui))</c></summary>
    public static UiRoot Windows(UiHost ui, UiRootType type = UiRootType.Local) => new(ui, type)
    {
        Darkness = Palette.Night.Fade(0.68f),
        DarknessSeconds = 0.3f,
        Fader = new BumpCrossFader(scale: 0.8f, seconds: 0.2f),
    };

    /// <summary>A <see cref="WindowPanel"/> under its ribbon.</summary>
    public static class Window
    {
        public const float Width = 940;
        public const float Spacing = 32;

        /// <summary>How much of the ribbon stands above the panel.</summary>
        public const float RibbonRise = 62;
        public const float CloseWidth = 116;
        public const float CloseHeight = 120;
        public static readonly Edges Padding = new(56, 96, 56, 64);
        public static readonly ButtonTone CloseTone = ButtonTone.No;
    }

    /// <summary>A <see cref="Look.Panel"/>, also that of a window.</summary>
    public static class Panel
    {
        public const string Picture = "Ui/panel";

        /// <summary>White, for panels of another colour.</summary>
        public const string TintedPicture = "Ui/patch";
        public const float Spacing = 24;
        public static readonly Edges Padding = new(44, 40, 44, 48);
        public static readonly Color Seam = Palette.PanelEdge.Fade(0.9f);
        public static readonly Color TintedSeam = Color.White.Fade(0.35f);
    }

    /// <summary>The ribbon with the name of a window.</summary>
    public static class Header
    {
        public const string Picture = "Ui/ribbon";
        public const float Height = 116;
        public const float LeastWidth = 420;
        public static readonly Edges Padding = new(84, 0, 84, 12);
        public static readonly TextStyle Text = TextRoles.Heading;
        public static readonly Color Seam = Color.White.Fade(0.35f);
    }

    /// <summary>An <see cref="ActionButton"/>.</summary>
    public static class Button
    {
        public const string Face = "Ui/button";
        public const string Shine = "Ui/button-shine";
        public const string Base = "Ui/button-base";
        public const float Height = 140;
        public const float IconSize = 64;

        /// <summary>The darker side below the face, onto which it sinks.</summary>
        public const float Lip = 14;
        public static readonly TextStyle Text = TextRoles.Button;
    }

    public static class Price
    {
        public const float IconSize = 60;
        public static readonly TextStyle Text = TextRoles.Button;
        public static readonly Color TooHigh = Color.Hex("#FF8090");
    }

    public static class Cell
    {
        public const string Picture = "Ui/cell";
        public const float Size = 168;

        /// <summary>That of the drawings of items, in their own files.</summary>
        public const float PictureSize = 96;
        public static readonly Edges AroundPicture = new(32, 16, 32, 48);
        public static readonly Edges AroundSinglePicture = new(18, 14, 18, 22);
        public static readonly TextStyle Caption = TextRoles.SmallValue;
        public static readonly Color Chosen = Palette.Gold;
        public static readonly Color Empty = Color.Hex("#5A4F96");
    }

    /// <summary>What explains something beside it.</summary>
    public static class Bubble
    {
        public const string Picture = "Ui/patch";
        public const string Tip = "Ui/bubble-tip";
        public const float MostWidth = 720;
        public static readonly Edges Padding = new(40, 30, 40, 40);
        public static readonly Color Color = Color.Hex("#7466D6");
    }
}
