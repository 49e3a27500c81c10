namespace Brightloom.Vantra.Battle.Rules.GradeSkills;

/// <summary>What a grade skill waits for, before it works or until it ends.</summary>
public abstract record GradeSkillCondition
{
    /// <summary>Called when the waiting begins.</summary>
    public virtual void Prepare()
    {
    }

    /// <summary>Asked in every frame until it is true, which uses up what made it so.</summary>
    public abstract bool IsSatisfied(HeroSituation hero);
}

/// <summary>The skill works as soon as it can, or ends at once: what it does at its start is all it does.</summary>
public sealed record Always : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => true;
}

public sealed record TimePassed(float Seconds) : GradeSkillCondition
{
    private float passed;

    public override void Prepare() => passed = 0;

    public override bool IsSatisfied(HeroSituation hero)
    {
        bool isOver = passed >= Seconds;
        passed += hero.Delta;
        return isOver;
    }
}

/// <summary>So many enemies are beaten, then as many again. Those beaten while the skill was busy count too.</summary>
public sealed record EnemyKilled(int Amount = 200) : GradeSkillCondition
{
    private int counted;

    public override bool IsSatisfied(HeroSituation hero)
    {
        if (hero.Kills - counted < Amount)
        {
            return false;
        }

        counted = hero.Kills - (hero.Kills % Amount);
        return true;
    }
}

public sealed record EliteEnemyKilled : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.HasKilledElite;
}

/// <param name="Type">Only damage of this type counts; null for any.</param>
public sealed record DamageReceived(DamageType? Type = null) : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => Type switch
    {
        DamageType.Melee => hero.Wounds.MeleeDamageReceived,
        DamageType.Projectile => hero.Wounds.ProjectileDamageReceived,
        _ => hero.Wounds.DamageReceived,
    };
}

/// <summary>Something makes damage of this type smaller for the hero.</summary>
public sealed record ReduceDamageToPlayerExists(DamageType Type) : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.HasReduced(Type);
}

/// <summary>Compares the hero's health with a part of his full health.</summary>
public sealed record PlayerHpComparison(ComparisonType Comparison = ComparisonType.Greater, float Percent = 50) : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero)
    {
        float percent = hero.Health.Share * 100;
        return Comparison switch
        {
            ComparisonType.Greater => percent > Percent,
            ComparisonType.GreaterOrEqual => percent >= Percent,
            ComparisonType.Less => percent < Percent,
            ComparisonType.LessOrEqual => percent <= Percent,
            _ => throw new ArgumentOutOfRangeException(nameof(hero), Comparison, "There is no such comparison."),
        };
    }
}

public enum ComparisonType
{
    Greater,
    GreaterOrEqual,
    Less,
    LessOrEqual,
}

/// <summary>However the hero was healed.</summary>
public sealed record PlayerHealed : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.Health.ThisFrameHealing > 0;
}

/// <summary>The hero has picked up a cup of tea.</summary>
public sealed record DropCollected : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.HasDrunkTea;
}

/// <summary>The player has chosen a booster.</summary>
/// <param name="BoosterId">See <see cref="SkillTypes"/>.</param>
public sealed record BoosterActivated(string BoosterId) : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.Boosters.Contains(BoosterId);
}

/// <summary>The hero has moved for so long.</summary>
/// <param name="NonStop">Whoever stands still begins anew; otherwise only the steps count.</param>
public sealed record PlayerMoving(float Seconds = 0, bool NonStop = true) : GradeSkillCondition
{
    private float moved;

    public override void Prepare() => moved = 0;

    public override bool IsSatisfied(HeroSituation hero)
    {
        if (hero.IsMoving)
        {
            moved += hero.Delta;
        }
        else if (NonStop)
        {
            moved = 0;
        }

        return hero.IsMoving && moved >= Seconds;
    }
}

/// <summary>The hero has come back with a life of this name; each return starts one skill.</summary>
public sealed record Revived(string ReviveId = AddRevive.DefaultId) : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.Revivals.Remove(ReviveId);
}

/// <summary>The hero's shield of this name is gone.</summary>
public sealed record ShieldDestroyedCondition(string Shield) : GradeSkillCondition
{
    public override bool IsSatisfied(HeroSituation hero) => hero.BrokenShield == Shield;
}
