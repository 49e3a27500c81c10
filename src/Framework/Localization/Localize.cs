using System.Globalization;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Framework.Localization;

/// <summary>
/// The texts of the player's language. A new text is one line in resources/Lexicard/Lexicard.csv. For labels that stay on
/// the screen use <see cref="LocalizedText"/>, which also follows a change of the language. Each thread has its own, so that
/// several games can run in one program.
/// </summary>
public static class Localize
{
    private static readonly PluralsProcessor Plurals = new();

    [ThreadStatic]
    private static IReadOnlyDictionary<string, string>? Texts;

    /// <summary>Other texts are in use: whoever shows one looks it up again.</summary>
    [field: ThreadStatic]
    public static event Action? Changed;

    /// <summary>What stands between the whole and its tenths, for texts that players read.</summary>
    public static string DecimalPoint => Texts?.GetValueOrDefault("number.point") ?? ".";

    /// <summary>Replaces all texts at once.</summary>
    public static void InitTexts(IReadOnlyDictionary<string, string> keysToTexts)
    {
        Texts = keysToTexts;
        Changed.Raise();
    }

    /// <summary>A key without text is shown in square brackets.</summary>
    public static string Key(string? key) => string.IsNullOrEmpty(key) ? "" : WithLineBreaks(Find(key));

    /// <summary>
    /// Fills "{0}" with the arguments, and chooses the word that goes with a number: "[0|coin|coins]", or with a third
    /// form for languages that need it.
    /// </summary>
    public static string Key(string key, params object?[] args)
    {
        // Before the arguments come in: what a player typed is never read as a part of the text.
        string text = WithLineBreaks(Plurals.ChooseForms(Find(key), args));
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, args);
        }
        catch (FormatException error)
        {
            Log.Exception(error, $"The text \"{key}\" doesn't fit its {args.Length} arguments");
            return text;
        }
    }

    public static bool Has(string key) => Texts?.ContainsKey(key) ?? false;

    private static string Find(string key)
    {
        if (Texts is null)
        {
            throw new InvalidOperationException($"\"{key}\" was looked up before the texts were loaded: run {nameof(LoadLocalizationCommand)} first.");
        }

        return Texts.TryGetValue(key, out string? text) ? text : $"[{key}]";
    }

    private static string WithLineBreaks(string text) => text.Replace("\\n", "\n");
}

/// <summary>
/// Keeps the label it is on in the player's language:
/// <c>new Label("", TextRoles.Body) { Logic = [new LocalizedText("pause.info")] }</c>
/// </summary>
public sealed class LocalizedText(string key, params object?[] args) : Component
{
    public string Key => key;

    protected override void OnEnabled()
    {
        Localize.Changed += Show;
        Show();
    }

    protected override void OnDisabled() => Localize.Changed -= Show;

    private void Show() => ((Label)Object).Text = args.Length == 0 ? Localize.Key(key) : Localize.Key(key, args);
}
