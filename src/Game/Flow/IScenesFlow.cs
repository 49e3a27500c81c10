namespace Brightloom.Vantra.Flow;

/// <summary>Moves the player between the lobby and the levels. One move at a time.</summary>
public interface IScenesFlow
{
    /// <summary>Behind the screen's cover, which it shows and takes away again.</summary>
    /// <param name="levelName">The level to leave; null if there is none.</param>
    Task ReturnToLobby(string? levelName);

    /// <summary>Cover the screen before and uncover it when the level is ready: <see cref="IScreenFade"/>.</summary>
    Task SwitchToStage(string levelName);
}
