/*
 * Tells apart the kinds of number that fights show.
 */
namespace Brightloom.Vantra.Battle.Show.Feedback;

public enum NumberKind
{
    Hit,
    Critical,
    Heal,
}
