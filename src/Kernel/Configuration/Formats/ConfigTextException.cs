namespace Keystave.Configuration.Formats;

/// <summary>A configuration text can't be read, and this is the place.</summary>
/// <param name="line">Counted from 1 in the whole text.</param>
/// <param name="place">The column or member, if the error has one.</param>
public sealed class ConfigTextException(int line, string? place, string problem, Exception? cause = null)
    : FormatException($"line {line}{(place is null ? "" : $", {place}")}: {problem}", cause)
{
    /// <summary>The same error seen from a text in which this one begins after so many lines.</summary>
    internal ConfigTextException After(int lines) => new(line + lines, place, problem, InnerException);
}
