namespace Brightloom.Vantra.Tools.Screens.Texts;

/// <summary>A text and what is wrong with it, if anything.</summary>
internal readonly record struct TextInLanguage(string Text, string? Problem);
