namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Collects what the player learns between battles. Grant it as an <see cref="ExperienceReward"/>.</summary>
public interface IPlayerExperience
{
    /// <summary>Collected inside the current level.</summary>
    int CurrentExperience { get; }

    /// <summary>It counts at once. The task is over when the player has seen the bar move and every new level celebrated.</summary>
    Task Add(int amount);
}
