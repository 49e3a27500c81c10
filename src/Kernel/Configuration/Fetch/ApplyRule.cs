namespace Keystave.Configuration.Fetch;

/// <summary>What happens to one remote text in this run.</summary>
/// <param name="IsKept">For later runs of this version.</param>
/// <param name="OutlivesVersion">Kept until the version that the text names.</param>
internal readonly record struct ApplyRule(bool Applies, bool IsKept = false, bool OutlivesVersion = false);
