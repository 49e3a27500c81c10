namespace Brightloom.Vantra.Battle.Stage;

/// <summary>Every service bound to this is told when the battle is paused and when it goes on.</summary>
public interface IGamePauseListener
{
    void OnPause();

    void OnResume();
}
