/*
 * Goes through the table of texts row by row, collects the problems by key and shows them
 * together. A row holds its key first and then one text for each language, as the header names
 * them. At the end, the languages that the settings support are looked up in that header.
 */
using System.Text.RegularExpressions;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Localization;

namespace Brightloom.Vantra.Tests.Content;

/// <summary>Reads the shipped table of texts the way a careful translator would.</summary>
public partial class ShippedTextsTests
{
    [Fact]
    public void Every_text_is_there_in_every_language_and_fits_the_same_arguments()
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        List<string[]> lines = Table.Read(LocalizationLoader.Table, resources.ReadText(LocalizationLoader.Table));
        string[] header = lines[0];
        var keys = new HashSet<string>();
        var problems = new List<string>();
        foreach (string[] line in lines.Skip(1))
        {
            string key = line[0];
            // The first problem found is the one that is told. Adding the key must stay in front,
            // because it has to happen for each row, also for those with another problem.
            string? problem =
                !keys.Add(key) ? "stands there twice"
                : line.Length != header.Length ? $"has {line.Length - 1} texts for {header.Length - 1} languages"
                : line.Contains("") ? "has an empty text"
                : line.Skip(1).Select(ArgumentsOf).Distinct().Count() > 1 ? "takes other arguments in another language"
                : null;
            if (problem is not null)
            {
                problems.Add($"{key} {problem}");
            }
        }

        Assert.Empty(problems);
        Assert.All(new LocalizationSettings(resources).GetSupportedLanguages(), language => Assert.Contains(language.ToString(), header));
    }

    /// <summary>
    /// Order and repetition don't count, since languages place their words differently: "{1} of
    /// {0}, {1}" and "{0}: {1}" both give "0 1".
    /// </summary>
    private static string ArgumentsOf(string text) => string.Join(' ', Argument().Matches(text).Select(found => found.Value).Distinct().Order());

    /// <summary>
    /// Looks behind the digit for the brace without taking it along, so {0} and {0:N1} both give 0.
    /// </summary>
    [GeneratedRegex(@"(?<=\{)\d")]
    private static partial Regex Argument();
}
