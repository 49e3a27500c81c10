using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Style.Look;

/// <summary>
/// The game's button: a thick coloured patch that sinks onto its darker lip. Give it words, an icon, or
/// <see cref="Element.Content"/> of your own.
/// </summary>
public class ActionButton : Button
{
    private const float Lip = Theme.Button.Lip;
    private readonly Row face;
    private readonly TapButton tap;

    public ActionButton(string text = "", Action? clicked = null, string? icon = null)
        : base(clicked)
    {
        Height = Theme.Button.Height;
        MinSize = new Vector2(140, 0);
        face = new Row(16)
        {
            Height = Length.Fill,
            Justify = Justify.Center,
            Padding = new Edges(30, 12, 30, 14 + Lip),
            MinSize = new Vector2(140, 0),
        };
        Attach(face);
        tap = Add(new TapButton());
        if (icon is not null)
        {
            face.Attach(new Icon(icon, Theme.Button.IconSize));
        }

        if (text.Length > 0)
        {
            Label = face.Attach(new Label(text, Theme.Button.Text));
        }
    }

    public ButtonTone Tone { get; set => Set(ref field, value, Change.Look); } = ButtonTone.Plain;

    /// <summary>The id of what is heard instead of a tap.</summary>
    public string? Sound
    {
        get => tap.OverrideSound;
        set => tap.OverrideSound = value;
    }

    /// <summary>How its words are written, where a row of buttons needs smaller ones.</summary>
    public TextStyle TextStyle
    {
        init => Label!.Style = value;
    }

    /// <summary>Its words, to change them; null for a button without.</summary>
    public Label? Label { get; }

    /// <summary>Sits on its corner.</summary>
    public Badge? Badge
    {
        get;
        init
        {
            field = value;
            if (value is not null)
            {
                Attach(value);
            }
        }
    }

    /// <summary>Ends something before it is over. Even where there is no other button, the keyboard shows it before it presses.</summary>
    public bool BreaksOff { get; init; }

    protected override int Appeal => BreaksOff ? -1 : Tone == ButtonTone.Call ? 2 : Tone == ButtonTone.Yes ? 1 : 0;

    protected override Element ContentHolder => face;

    protected override void Paint(Painter painter)
    {
        ButtonTone tone = IsUsable ? Tone : ButtonTone.Off;
        if (tone == ButtonTone.Off)
        {
            // Flat on the page, as there is nothing to press.
            painter.Draw(painter.Pictures.Get(Theme.Button.Face), new Rect(0, 0, Size.X, Size.Y - Lip), tone.Face);
            return;
        }

        Color lit = IsHovered ? Color.Mix(tone.Face, Color.White, 0.18f) : tone.Face;
        float sunk = Pressure * (Lip - 3);
        painter.Draw(painter.Pictures.Get(Theme.Button.Base), new Rect(0, sunk, Size.X, Size.Y - sunk), tone.Lip);
        var top = new Rect(0, sunk, Size.X, Size.Y - Lip);
        painter.Draw(painter.Pictures.Get(Theme.Button.Face), top, lit);
        painter.Draw(painter.Pictures.Get(Theme.Button.Shine), top, Color.White.Fade(0.4f));
    }

    protected override void OnPressure() => face.Offset = new Vector2(0, Pressure * (Lip - 3));
}

/// <summary>What a button's colour tells the player.</summary>
/// <param name="Lip">The darker side below the face.</param>
public readonly record struct ButtonTone(Color Face, Color Lip)
{
    /// <summary>The one thing to do on this screen; never two of them.</summary>
    public static readonly ButtonTone Call = new(Palette.Gold, Color.Hex("#C97A06"));

    public static readonly ButtonTone Yes = new(Color.Hex("#6CC644"), Color.Hex("#37862A"));

    public static readonly ButtonTone Plain = new(Color.Hex("#6E7AEE"), Color.Hex("#4347B0"));

    public static readonly ButtonTone No = new(Color.Hex("#F2596D"), Color.Hex("#B92B4B"));

    /// <summary>Not to be had now. It lies flat, without a side.</summary>
    public static readonly ButtonTone Off = new(Color.Hex("#4D4670").Fade(0.8f), default);
}

/// <summary>A quiet button as wide as its list: what it holds matters more than itself.</summary>
public class ListRow : Button
{
    public ListRow(bool isChosen = false, Action? clicked = null)
        : base(clicked)
    {
        IsChosen = isChosen;
        Width = Length.Fill;
        Height = 100;
        Add(new TapButton());
        Padding = new Edges(28, 8, 28, 8);
    }

    public bool IsChosen { get; set => Set(ref field, value, Change.Look); }

    protected override void Paint(Painter painter)
    {
        Color color = IsChosen ? Palette.PanelEdge : IsHovered ? Palette.Raised : Palette.Raised.Fade(0.45f);
        painter.Draw(painter.Pictures.Get("Ui/block"), new Rect(0, 0, Size.X, Size.Y), Color.Mix(color, Color.White, Pressure * 0.12f));
    }
}
