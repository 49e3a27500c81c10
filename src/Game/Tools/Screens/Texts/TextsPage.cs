/*
 * Reads the texts of all supported languages, checks each one and lists them by key. OnCreated
 * does the reading and checking once; after that the tabs only switch the list between all entries
 * and those with a problem. The rows are filled from the field shown, which Show replaces before
 * it refreshes the list.
 */
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Vantra.Tools.Screens.Texts;

/// <summary>All texts of the game in all its languages, with those that are missing or too long.</summary>
internal sealed class TextsPage : Component
{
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
        // Has to come before ReadTexts, which measures texts with this label.
        Object.Attach(measure);
        all = ReadTexts();
        TextEntry[] wrong = Array.FindAll(all, entry => entry.HasProblem);
        var tabs = new SectionTabs($"All {all.Length}", $"Problems {wrong.Length}");
        tabs.Group.Changed += tab => Show(tab == 0 ? all : wrong);
        int languages = Languages.GetSupportedLanguages().Count;
        // The second function reads shown when a row is filled, not when the list is made, so a
        // new array there is enough to change what rows show.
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
        // The order of the languages here is the order of the texts in each entry, and so of the
        // columns in a row.
        IReadOnlyDictionary<string, string>[] tables = [.. Languages.GetSupportedLanguages().Select(Loader.LoadLocalization)];
        return
        [
            .. tables.SelectMany(table => table.Keys).Distinct().Order(StringComparer.Ordinal)
                .Select(key => new TextEntry(key, Array.ConvertAll(tables, table => Check(key, table.GetValueOrDefault(key, ""))))),
        ];
    }

    private TextInLanguage Check(string key, string text)
    {
        // Turns a written backslash and n into a real line break, so that the text is measured
        // with the lines it will have.
        text = text.Replace("\\n", "\n");
        // An empty text is "missing" and is not measured. A key that a language lacks comes in as
        // an empty text too.
        return new TextInLanguage(text, text.Length == 0 ? "missing" : TextPlace.Of(key).Holds(text, measure) ? null : "too long");
    }

    private void Show(TextEntry[] entries)
    {
        shown = entries;
        list.Count = entries.Length;
        list.Refresh();
    }
}
