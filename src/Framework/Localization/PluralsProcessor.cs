using System.Globalization;
using System.Text.RegularExpressions;

namespace Brightloom.Framework.Localization;

/// <summary>
/// Replaces "[0|one|few|many]" by the form that the argument 0 calls for; without a third form the second serves for many.
/// The rule is that of the Slavic languages, in which 21 goes like 1: in others, write texts in which such a number fits.
/// </summary>
public sealed partial class PluralsProcessor
{
    private enum Form
    {
        One,
        Few,
        Many,
    }

    public string ChooseForms(string text, IReadOnlyList<object?> args) => Construct().Replace(text, found =>
    {
        string few = found.Groups["few"].Value;
        return FormOf(found, args) switch
        {
            Form.One => found.Groups["one"].Value,
            Form.Few => few,
            _ => found.Groups["many"] is { Success: true } many ? many.Value : few,
        };
    });

    [GeneratedRegex(@"\[(?<argument>[0-9])\|(?<one>.*?)\|(?<few>.*?)(\|(?<many>.*?))?\]", RegexOptions.ExplicitCapture)]
    private static partial Regex Construct();

    private static Form FormOf(Match found, IReadOnlyList<object?> args)
    {
        int index = found.Groups["argument"].Value[0] - '0';
        if (index >= args.Count)
        {
            Log.Error($"Not enough parameters in localized string. Number of parameters is {args.Count}, but argNumber is {index} in plural forms construction {found.Value}. Replacing with plural5 form.");
            return Form.Many;
        }

        if (!int.TryParse(Convert.ToString(args[index], CultureInfo.InvariantCulture), NumberStyles.Integer, CultureInfo.InvariantCulture, out int number))
        {
            Log.Error($"Cannot parse argument {index}, which is {args[index]}. Problem in plural forms construction {found.Value}. Replacing it with plural5 form.");
            return Form.Many;
        }

        return (number % 100, number % 10) switch
        {
            ( >= 11 and <= 19, _) => Form.Many,
            (_, 1) => Form.One,
            (_, >= 2 and <= 4) => Form.Few,
            _ => Form.Many,
        };
    }
}
