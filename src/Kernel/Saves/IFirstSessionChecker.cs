namespace Keystave.Saves;

/// <summary>Knows whether this run began without any save. True for all of the run, from the loading on.</summary>
public interface IFirstSessionChecker
{
    bool IsFirstSession { get; }
}
