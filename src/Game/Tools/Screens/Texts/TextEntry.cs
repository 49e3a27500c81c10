namespace Brightloom.Vantra.Tools.Screens.Texts;

/// <summary>One key with its text in each language.</summary>
internal sealed record TextEntry(string Key, TextInLanguage[] Texts)
{
    public bool HasProblem => Texts.Any(text => text.Problem is not null);
}
