namespace Brightloom.Vantra.Battle.Rules.Movement;

/// <summary>World units a second.</summary>
public struct MoveSpeed(float baseValue)
{
    public float BaseValue = baseValue;

    /// <summary>A share added to the base value: skills and slow fields write it.</summary>
    public float Modifier;

    public readonly float CurrentValue => BaseValue * (1 + Modifier);

    /// <summary>Makes the speed this one while the modifier stays.</summary>
    public void SetCurrentValue(float value) => BaseValue = value / (1 + Modifier);
}
