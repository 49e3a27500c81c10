namespace Brightloom.Engine.Resources;

/// <summary>
/// What the game can make again, kept so that the next start is quicker. It never takes the last room on the disk, and goes
/// when that is needed all the same.
/// </summary>
public sealed class CacheFolder
{
    /// <summary>Saves take far less, but other programs write as well.</summary>
    private const long Spare = 32 << 20;

    private readonly UserFolder folder;
    private volatile bool isGivenUp;

    internal CacheFolder(UserFolder folder) => this.folder = folder;

    /// <summary>Whoever keeps something here removes it now. May come from any thread.</summary>
    public event Action? GivenUp;

    public Disk Disk => folder.Disk;

    public string Path => folder.PathOf("cache");

    /// <summary>Ask before each write.</summary>
    public bool HasRoomFor(long bytes) => !isGivenUp && Disk.RoomIn(folder.Path) - bytes > Spare;

    /// <summary>Gives all room back and takes none until the next start. False if that has been done.</summary>
    internal bool GiveUp()
    {
        if (isGivenUp)
        {
            return false;
        }

        isGivenUp = true;
        Log.Info("The disk is full: what was kept for quicker starts makes room for the player's own files.");
        GivenUp.Raise();
        return true;
    }
}
