/*
 * Tells the numbers of plain hits, critical hits and healing apart.
 */
namespace Brightloom.Vantra.Battle.Core.Feedback;

public enum NumberKind
{
    Hit,
    Critical,
    Heal,
}
