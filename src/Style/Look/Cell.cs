using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>One thing the player has or gets: its picture on the colour of its grade, an amount or level, and marks.</summary>
public class Cell : Button
{
    /// <summary>So much larger than it was drawn, a picture still looks sharp.</summary>
    private const float MostStretch = 1.2f;

    private readonly Image picture;
    private readonly Icon padlock;
    private readonly Label caption;

    public Cell(string? picture = null, int grade = 0, string caption = "", Action? clicked = null)
        : base(clicked)
    {
        Grade = grade;
        Width = Theme.Cell.Size;
        Height = Theme.Cell.Size;
        Add(new TapButton());
        Content =
        [
            this.picture = new Image { Width = Length.Fill, Height = Length.Fill, Margin = Theme.Cell.AroundPicture },
            padlock = new Icon("Ui/lock", 72) { Active = false },
            this.caption = new Label(caption, Theme.Cell.Caption) { Anchor = At.BottomRight, Margin = new Edges(16, 0, 20, 14) },
        ];
        Picture = picture;
        this.picture.Resized += Sharpen;
    }

    public int Grade { get; set => Set(ref field, value, Change.Look); }

    public string? Picture
    {
        get;
        set
        {
            field = value;
            Sharpen();
        }
    }

    /// <summary>An amount or a level.</summary>
    public string Caption
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// <summary>One thing alone, not many of a kind: its picture is larger.</summary>
    public bool IsSingle
    {
        get;
        set
        {
            field = value;
            picture.Margin = value ? Theme.Cell.AroundSinglePicture : Theme.Cell.AroundPicture;
        }
    }

    public bool IsChosen { get; set => Set(ref field, value, Change.Look); }

    /// <summary>Not to be had yet: dark, with a lock.</summary>
    public bool IsLocked
    {
        get;
        set
        {
            Set(ref field, value, Change.Look);
            picture.Tint = value ? Color.Hex("#3A3068") : Color.White;
            padlock.Active = value;
        }
    }

    protected override void Paint(Painter painter)
    {
        var whole = new Rect(0, 0, Size.X, Size.Y);
        if (IsChosen)
        {
            painter.Draw(painter.Pictures.Get("Ui/block"), whole.Shrink(-6), Theme.Cell.Chosen, 1.35f);
        }

        bool isEmpty = Picture is null;
        Color color = isEmpty ? Theme.Cell.Empty : IsLocked ? Palette.Disabled : Palette.Grade(Grade);
        painter.Draw(painter.Pictures.Get(Theme.Cell.Picture), whole, IsHovered ? Color.Mix(color, Color.White, 0.2f) : color);
    }

    protected override void OnPressure() => Scale = new Vector2(1 - (0.06f * Pressure));

    /// <summary>In a large cell the picture is drawn larger, not stretched.</summary>
    private void Sharpen()
    {
        int times = (int)MathF.Ceiling(picture.Size.X / Theme.Cell.PictureSize / MostStretch);
        bool isDrawing = Picture?.Contains("Icons/", StringComparison.Ordinal) == false;
        picture.Picture = isDrawing && times > 1 ? $"{Picture}@{times}" : Picture;
    }
}
