/*
 * Saved level and experience, clamped on assignment: level 0 becomes 1, experience -5 becomes 0.
 */
namespace Brightloom.Vantra.Meta.Experience;

public sealed class PlayerLevelSaveData : SaveComponent
{
    public override string Name => "Experience";

    public int Level { get; set => field = Math.Max(1, value); } = 1;

    public int Exp { get; set => field = Math.Max(0, value); }
}
