namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>A weapon that heals the hero when its shots hurt somebody.</summary>
public struct HealAfterDealingDamage
{
    /// <summary>Of the hero's full health, each time.</summary>
    public float Percent;

    public int MostPerSalvo;

    private int salvo;
    private int healed;

    /// <summary>Whether it may heal once more in this salvo; if so, that counts.</summary>
    public bool TryHeal(int runningSalvo)
    {
        if (salvo != runningSalvo)
        {
            salvo = runningSalvo;
            healed = 0;
        }

        return healed++ < MostPerSalvo;
    }
}
