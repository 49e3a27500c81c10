namespace Keystave.Saves;

/// <summary>
/// Tells the player that a newer version of the game wrote the save. The launch stops there, so that this version neither
/// misreads nor overwrites it. All bound ones are told.
/// </summary>
public interface ISaveCameFromNewerVersionProcessor
{
    void OnSaveCameFromNewerBuild();
}
