namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>The health of everything that can be hurt.</summary>
public struct HitPoints
{
    private float maxHpBonus;
    private float baseMaxValue;
    private float meleeReduction;
    private float projectileReduction;
    private float defenseConvertCoefficient;
    private float minDamageCoefficient;

    public HitPoints(float value, float defense = 0)
    {
        Value = value;
        baseMaxValue = value;
        Defense = defense;
        defenseConvertCoefficient = 1;
        minDamageCoefficient = 0.2f;
    }

    public float Value { get; private set; }

    public float Defense { get; private set; }

    /// <summary>A share by which healing in per cent is increased.</summary>
    public float HealingModifier { get; set; }

    /// <summary>Health gained in this frame; below zero where a bonus ended.</summary>
    public float ThisFrameHealing { get; private set; }

    public float PrevFrameHealing { get; private set; }

    public readonly float MaxValue => baseMaxValue * (1 + maxHpBonus);

    /// <summary>Of the full health, from 0 to 1.</summary>
    public readonly float Share => Value / MaxValue;

    public readonly bool IsAlive => Value > 0;

    /// <param name="defenseConvertCoefficient">Damage that one point of defence takes off.</param>
    /// <param name="minDamageCoefficient">The share of a hit that comes through any defence.</param>
    public void InitializeDefenseCoefficients(float defenseConvertCoefficient, float minDamageCoefficient)
    {
        this.defenseConvertCoefficient = defenseConvertCoefficient;
        this.minDamageCoefficient = minDamageCoefficient;
    }

    /// <summary>Returns the health that was really lost.</summary>
    public float HitWith(float damage, DamageType type, bool instantKill = false)
    {
        float reduced = (1 - ReductionOf(type)) * damage;
        float defended = Math.Max(reduced - (Defense * defenseConvertCoefficient), minDamageCoefficient * reduced);
        float dealt = instantKill ? Value : Math.Min(defended, Value);
        Value -= dealt;
        return dealt;
    }

    /// <summary>Heals a part of the full health plus some points. It comes too late for the dead.</summary>
    public void Heal(float percent, float points = 0)
    {
        if (IsAlive)
        {
            AddHp(((1 + HealingModifier) * MaxValue / 100 * percent) + points);
        }
    }

    /// <summary>Also brings back to life.</summary>
    public void AddHp(float extraHp) => SetValue(Value + extraHp);

    /// <summary>More health at most is also more health now; when it ends, both go.</summary>
    public void UpdateMaxHpModifier(float bonus)
    {
        float before = MaxValue;
        maxHpBonus = bonus;

        if (IsAlive)
        {
            // The end of a bonus may hurt, but it kills nobody.
            float least = Math.Min(Value, 1);
            SetValue(Math.Max(Value + MaxValue - before, least));
        }
    }

    public void UpdateDamageReductionModifier(float share, DamageType type) => ReductionOf(ref this, type) = share;

    public void Overwrite(float hp, float maxHpWithModifier, float defense)
    {
        Value = hp;
        Defense = defense;
        baseMaxValue = (float)Math.Round((double)(maxHpWithModifier / (1 + maxHpBonus)));
    }

    public void EndFrameHealing()
    {
        PrevFrameHealing = ThisFrameHealing;
        ThisFrameHealing = 0;
    }

    private static ref float ReductionOf(ref HitPoints hitPoints, DamageType type)
    {
        switch (type)
        {
            case DamageType.Melee:
                return ref hitPoints.meleeReduction;
            case DamageType.Projectile:
                return ref hitPoints.projectileReduction;
            default:
                throw new ArgumentOutOfRangeException(nameof(type), type, "There are melee and projectile damage.");
        }
    }

    private float ReductionOf(DamageType type) => ReductionOf(ref this, type);

    private void SetValue(float value)
    {
        value = Math.Min(value, MaxValue);
        ThisFrameHealing += value - Value;
        Value = value;
    }
}
