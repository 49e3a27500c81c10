namespace Keystave.Utils;

/// <summary>Knows which build of the game this is.</summary>
public interface IVersionProvider
{
    /// <summary>Three numbers, "1.4.0".</summary>
    string FullVersion { get; }
}
