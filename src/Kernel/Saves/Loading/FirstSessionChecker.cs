/*
 * Holds the answer that LoadSaveCommand sets after choosing a save; until then it reads false.
 */
namespace Keystave.Saves.Loading;

/// <inheritdoc cref="IFirstSessionChecker"/>
internal sealed class FirstSessionChecker : IFirstSessionChecker
{
    public bool IsFirstSession { get; set; }
}
