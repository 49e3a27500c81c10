namespace Brightloom.Framework.FirstSession;

public interface IStartupTracker
{
    /// <summary>How often the game was started, this time included.</summary>
    int StartupsAmount { get; }
}
