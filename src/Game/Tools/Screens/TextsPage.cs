/*
 * Checks the game's texts in each supported language and lists them, all or only those with a
 * problem. ReadTexts joins the keys of the language tables, and Check asks TextPlace for the room
 * that a key usually has and whether the text fits there. The results become TextEntry records,
 * which TextRow shows with a column for each language. This is done once, in OnCreated; the tabs
 * then only change which array the list reads.
 */
using System.Numerics;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>All texts of the game in all its languages, with those that are missing or too long.</summary>
internal sealed class TextsPage : Component
{
    /// <summary>
    /// Used only for measuring: it can't be seen and lets input through to the page. The checks
    /// share it, one after the other.
    /// </summary>
    private readonly Label measure = new("", TextRoles.Body) { Opacity = 0, BlocksInput = false };
    private ScrollList<TextRow> list = null!;
    private TextEntry[] all = [];
    private TextEntry[] shown = [];

    [Inject]
    private ILocalizationLoader Loader { get; set; } = null!;

    [Inject]
    private ISupportedLanguageProvider Languages { get; set; } = null!;

    protected override void OnCreated()
    {
        // The label has to be on the canvas before ReadTexts measures with it.
        Object.Attach(measure);
        all = ReadTexts();
        // Picked out once, so the list and the number on the tab stay as they are while the page
        // is open.
        TextEntry[] wrong = Array.FindAll(all, entry => entry.HasProblem);
        var tabs = new SectionTabs($"All {all.Length}", $"Problems {wrong.Length}");
        tabs.Group.Changed += tab => Show(tab == 0 ? all : wrong);
        int languages = Languages.GetSupportedLanguages().Count;
        list = new ScrollList<TextRow>(() => new TextRow(languages), (row, index) => row.Show(shown[index]))
        {
            Width = Length.Fill,
            Height = Length.Fill,
            CellLength = 216,
            Spacing = 14,
        };
        Object.Attach(new Column(28)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            MaxSize = new(1080, 4000),
            Padding = new Edges(40, 40, 40, 32),
            Content = [new Header("Texts"), BuildLanguageTest(), tabs, list],
        });
        // Comes last because Show needs the list that was made above.
        Show(all);
    }

    /// <summary>A window's words that change with the language while it is open.</summary>
    private static Panel BuildLanguageTest() => new()
    {
        Width = Length.Fill,
        Content =
        [
            new Choice([]) { Logic = [new LanguageSelectionPanel()] },
            new Label("", TextRoles.Body) { Width = Length.Fill, Wraps = true, Logic = [new LocalizedText("pause.info")] },
            new Row(20) { Width = Length.Fill, Content = [Button("button.Quit", ButtonTone.Plain), Button("button.Resume", ButtonTone.Yes)] },
        ],
    };

    private static ActionButton Button(string key, ButtonTone tone)
    {
        var button = new ActionButton(key) { Width = Length.Fill, Tone = tone };
        button.Label!.Add(new LocalizedText(key));
        return button;
    }

    private TextEntry[] ReadTexts()
    {
        IReadOnlyDictionary<string, string>[] tables = [.. Languages.GetSupportedLanguages().Select(Loader.LoadLocalization)];
        // A key found in only one language still gets an entry, with "missing" for the others.
        // Ordinal order keeps the list the same whatever the culture of the device.
        return
        [
            .. tables.SelectMany(table => table.Keys).Distinct().Order(StringComparer.Ordinal)
                .Select(key => new TextEntry(key, Array.ConvertAll(tables, table => Check(key, table.GetValueOrDefault(key, ""))))),
        ];
    }

    private TextInLanguage Check(string key, string text)
    {
        text = text.Replace("\\n", "\n");
        // The empty text is sorted out first, since it would fit anywhere. A text of one space is
        // not empty and is measured like the rest.
        return new TextInLanguage(text, text.Length == 0 ? "missing" : TextPlace.Of(key).Holds(text, measure) ? null : "too long");
    }

    /// <summary>
    /// The array is replaced before the count and the refresh, so that rows filled by either find
    /// their index in the new one.
    /// </summary>
    private void Show(TextEntry[] entries)
    {
        shown = entries;
        list.Count = entries.Length;
        list.Refresh();
    }
}

/// <summary>A key and below it, side by side, its texts.</summary>
internal sealed class TextRow : Column
{
    private readonly Label key;
    private readonly Label[] texts;

    public TextRow(int languages)
        : base(8)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        Padding = new Edges(28, 18, 28, 22);
        texts = new Label[languages];
        for (int i = 0; i < languages; i++)
        {
            texts[i] = new Label("", TextRoles.Body with { Color = Palette.Text }) { Width = Length.Fill, Height = Length.Fill, Align = At.TopLeft, Wraps = true };
        }

        Content =
        [
            key = new Label("", TextRoles.Note) { Width = Length.Fill, Align = At.Left, HasTags = false },
            new Row(32) { Width = Length.Fill, Height = Length.Fill, Content = texts },
        ];
    }

    public void Show(TextEntry entry)
    {
        key.Text = entry.Key;
        // Goes by the number of labels, so an entry needs a text for each of them. Both numbers
        // come from the supported languages.
        for (int i = 0; i < texts.Length; i++)
        {
            (string text, string? problem) = entry.Texts[i];
            texts[i].Text = problem is null ? text : $"<color=red><b>{problem}</b></color> {text}";
        }
    }

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Ui/block"), new Rect(0, 0, Size.X, Size.Y), Palette.Raised.Fade(0.6f));
}

/// <summary>Where a text usually stands: the first words of its key tell.</summary>
/// <param name="Room">In the narrowest place that is common for it.</param>
internal sealed record TextPlace(TextStyle Style, Vector2 Room, bool Wraps = false)
{
    /// <summary>Labels make a long text smaller; below this share of its size it looks like a mistake.</summary>
    private const float LeastShare = 0.8f;

    private static readonly TextPlace Button = new(TextRoles.Button, new Vector2(340, 80));
    private static readonly TextPlace Heading = new(TextRoles.Heading, new Vector2(640, 90));
    private static readonly TextPlace Name = new(TextRoles.Name, new Vector2(420, 70));
    private static readonly TextPlace Unit = new(TextRoles.SmallValue, new Vector2(60, 50));
    private static readonly TextPlace SkillName = new(TextRoles.Name, new Vector2(480, 60));
    private static readonly TextPlace SkillDescription = new(TextRoles.Body, new Vector2(640, 130), Wraps: true);
    private static readonly TextPlace Sentence = new(TextRoles.Body, new Vector2(820, 260), Wraps: true);

    /// <summary>
    /// The ending ".header" wins over the first word, so "button.shop.header" is a heading.
    /// Otherwise the part before the first dot or underscore decides: "skill_fire.name" gives
    /// "skill" and, by its ending, SkillName. Upper and lower case count, so "Button.ok" falls
    /// through to Sentence. For "timer" only the length of the key is compared with DayKey; timer
    /// keys of another length are sentences.
    /// </summary>
    public static TextPlace Of(string key) =>
        key.EndsWith(".header", StringComparison.Ordinal) ? Heading
        : key.Split('.', '_')[0] switch
        {
            "button" => Button,
            "name" => Name,
            "skill" => key.EndsWith(".name", StringComparison.Ordinal) ? SkillName : SkillDescription,
            "timer" when key.Length == TimerTextExtensions.DayKey.Length => Unit,
            _ => Sentence,
        };

    /// <param name="measure">Any label on the canvas; it is changed.</param>
    public bool Holds(string text, Label measure)
    {
        measure.Text = text;
        // Measures at the smallest size still accepted: a style of size 40 is tried at 32.
        // Shrinking is switched off below, so that the label keeps to this size. Each call sets
        // all four properties anew, so nothing is left over from the text before.
        measure.Style = Style with { Size = Style.Size * LeastShare };
        measure.Wraps = Wraps;
        measure.Shrinks = false;
        Vector2 needed = measure.Measure(Room);
        // A text that fills the room exactly still fits; too much in one direction is enough to
        // fail.
        return needed.X <= Room.X && needed.Y <= Room.Y;
    }
}

/// <summary>One key with its text in each language.</summary>
internal sealed record TextEntry(string Key, TextInLanguage[] Texts)
{
    /// <summary>
    /// One language with a problem is enough to put the key under the second tab.
    /// </summary>
    public bool HasProblem => Texts.Any(text => text.Problem is not null);
}

/// <summary>A text and what is wrong with it, if anything.</summary>
internal readonly record struct TextInLanguage(string Text, string? Problem);
