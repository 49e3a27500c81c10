namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <summary>Every service bound to this is told when the fight against a boss begins and when it is over.</summary>
public interface IBossFightListener
{
    void OnStartFight();

    void OnEndFight();
}

/// <summary>For those who only listen for a while.</summary>
public interface IBossFightEventEmitter
{
    event Action? OnFightEnded;
}

/// <inheritdoc cref="IBossFightEventEmitter"/>
public sealed class BossFightEventEmitter : IBossFightEventEmitter, IBossFightListener
{
    public event Action? OnFightEnded;

    public void OnStartFight()
    {
    }

    public void OnEndFight() => OnFightEnded?.Invoke();
}
