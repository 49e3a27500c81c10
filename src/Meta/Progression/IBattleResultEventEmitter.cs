using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

public interface IBattleResultEventEmitter
{
    /// <summary>A run has ended; raised before it changes anything.</summary>
    event Action<BattleResult>? Tracked;
}
