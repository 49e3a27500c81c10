namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>The entity's own generator; see <see cref="NeedEntityRandom"/>.</summary>
public struct EntityRandom
{
    public Rng Value;
}
