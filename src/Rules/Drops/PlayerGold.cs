namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>The gold that the hero has won in this run. What skills add to his income counts from when they are taken.</summary>
public sealed class PlayerGold(StatModifiers modifiers)
{
    /// <summary>Tells the new value.</summary>
    public event Action<float>? Changed;

    public float Value { get; private set; }

    public void Add(int amount)
    {
        Value += amount * (1 + modifiers.Get(ModifierType.GoldIncome));
        Changed.Raise(Value);
    }
}
