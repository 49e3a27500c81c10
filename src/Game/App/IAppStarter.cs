namespace Brightloom.Vantra.App;

/// <summary>Takes the game from running services to the lobby.</summary>
public interface IAppStarter
{
    /// <summary>Call it once. It returns at the first step that has to wait; the others follow by themselves.</summary>
    void Start();
}
