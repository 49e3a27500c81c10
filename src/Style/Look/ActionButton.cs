using Brightloom.Vantra.Audio.Components;

namespace Brightloom.Vantra.Look;

/// <summary>
/// The game's button: a thick coloured patch that sinks onto its darker lip. Give it words, an icon, or
/// <see cref="Element.Content"/> of your own.
/// </summary>
public class ActionButton : Button
{
    private const float Lip = Style.Button.Lip;
    private readonly Row face;
    private readonly TapButton tap;

    public ActionButton(string text = "", Action? clicked = null, string? icon = null)
        : base(clicked)
    {
        Height = Style.Button.Height;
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
            face.Attach(new Icon(icon, Style.Button.IconSize));
        }

        if (text.Length > 0)
        {
            Label = face.Attach(new Label(text, Style.Button.Text));
        }
    }

    public ButtonTone Tone { get; set => Set(ref field, value, Change.Look); } = ButtonTone.Plain;

    /// <summary>The id of what is heard instead of a tap.</summary>
    public string? Sound
    {
        get => tap.OverrideSound;
        set => tap.OverrideSound = value;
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

    protected override Element ContentHolder => face;

    protected override void Paint(Painter painter)
    {
        ButtonTone tone = IsUsable ? Tone : ButtonTone.Off;
        Color lit = IsHovered && IsUsable ? Color.Mix(tone.Face, Color.White, 0.18f) : tone.Face;
        float sunk = Pressure * (Lip - 3);
        painter.Draw(painter.Pictures.Get(Style.Button.Base), new Rect(0, sunk, Size.X, Size.Y - sunk), tone.Lip);
        var top = new Rect(0, sunk, Size.X, Size.Y - Lip);
        painter.Draw(painter.Pictures.Get(Style.Button.Face), top, lit);
        painter.Draw(painter.Pictures.Get(Style.Button.Shine), top, Color.White.Fade(0.4f));
    }

    protected override void OnPressure() => face.Offset = new Vector2(0, Pressure * (Lip - 3));
}
