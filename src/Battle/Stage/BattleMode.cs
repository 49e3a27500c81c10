namespace Brightloom.Vantra.Battle.Stage;

/// <summary>By which rules a stage is played. A feature with rules of its own derives from it.</summary>
public class BattleMode
{
    public static readonly BattleMode Default = new();
}
