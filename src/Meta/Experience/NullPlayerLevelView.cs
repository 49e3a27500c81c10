namespace Brightloom.Vantra.Meta.Experience;

/// <summary>While nobody can see the player's level.</summary>
internal sealed class NullPlayerLevelView : IPlayerLevelView
{
    public void Init(int level, float progress)
    {
    }

    public void UpdateLevel(int level)
    {
    }

    public Task UpdateProgress(float progress) => Task.CompletedTask;
}
