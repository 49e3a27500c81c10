using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Moves the player's place in the story after each run.</summary>
public interface IStagesProgressionTracker
{
    void Track(BattleResult result);

    /// <summary>The player came back without a result.</summary>
    void OnLeave();
}
