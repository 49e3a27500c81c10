namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Gives everything in the battle that draws lots a generator of its own.</summary>
public sealed class BattleRandom(BattleSettings settings)
{
    private uint next = settings.Seed ?? (uint)new RandomSource().NextInt(int.MaxValue);

    public Rng Next() => new(next++);
}
