namespace Brightloom.Vantra.Battle.Rules.GradeSkills;

/// <summary>What a grade skill does while it works.</summary>
public abstract record GradeSkillProcess
{
    public virtual void Start(HeroSituation hero)
    {
    }

    /// <summary>Called in every frame between the first and the last.</summary>
    public virtual void Update(HeroSituation hero)
    {
    }

    public virtual void End(HeroSituation hero)
    {
    }
}

/// <summary>Changes one of the hero's values for as long as the skill works.</summary>
/// <param name="Revert">Off: it stays changed for the rest of the run.</param>
/// <param name="IsWeapon">Concerns only the main weapon's shots.</param>
public sealed record ChangeModifier(
    ModifierType Type, float Percent, ModifyingType How = ModifyingType.Add, bool Revert = true, bool IsWeapon = false) : GradeSkillProcess
{
    private readonly string changer = $"GradeSkill.{Type}";

    public override void Start(HeroSituation hero) => Change(hero, Percent / 100);

    public override void End(HeroSituation hero)
    {
        if (Revert)
        {
            Change(hero, How == ModifyingType.Add ? -Percent / 100 : 0);
        }
    }

    private void Change(HeroSituation hero, float value) => hero.Change(new StatChange(Type, value, changer, How, IsWeapon));
}

/// <param name="Percent">Of the hero's full health.</param>
public sealed record HealPlayer(float Percent = 10) : GradeSkillProcess
{
    public override void Start(HeroSituation hero) => hero.Health.Heal(Percent);
}

public sealed record HealConstantly(float PercentPerSecond) : GradeSkillProcess
{
    public override void Update(HeroSituation hero) => hero.Health.Heal(PercentPerSecond * hero.Delta);
}

/// <summary>Does something again and again, for the first time after one period.</summary>
public abstract record PeriodicalProcess(float Period) : GradeSkillProcess
{
    private float left;

    public sealed override void Start(HeroSituation hero) => left = Period;

    public sealed override void Update(HeroSituation hero)
    {
        left -= hero.Delta;
        if (left <= 0)
        {
            left = Period;
            DoPeriodically(hero);
        }
    }

    protected abstract void DoPeriodically(HeroSituation hero);
}

public sealed record HealPercentPeriodically(float Percent = 10, float Period = 5) : PeriodicalProcess(Period)
{
    protected override void DoPeriodically(HeroSituation hero) => hero.Health.Heal(Percent);
}

/// <summary>Gives the hero another life, which he keeps until he needs it.</summary>
/// <param name="HpToRestore">Per cent of his full health with which he comes back.</param>
/// <param name="ReviveId">For <see cref="Revived"/>.</param>
public sealed record AddRevive(float HpToRestore, float ImmunityAfterRevive, Template? VfxOnRevive = null, string ReviveId = AddRevive.DefaultId)
    : GradeSkillProcess
{
    public const string DefaultId = "GradeSkill.Revive";

    public override void Start(HeroSituation hero) => hero.Commands.Append(hero.Entity, new AdditionalLife
    {
        Id = ReviveId,
        HpToRestore = HpToRestore / 100,
        ImmunityAfterRevive = ImmunityAfterRevive,
        EffectOnRevive = VfxOnRevive,
    });
}

/// <summary>Gives the hero a shield, which he keeps until it breaks. He never has two.</summary>
public sealed record AddShield(Shield Shield) : GradeSkillProcess
{
    public override void Start(HeroSituation hero)
    {
        if (!hero.HasShield)
        {
            hero.Commands.Add(hero.Entity, Shield);
        }
    }
}

/// <summary>Raises the hero's weapon by one level.</summary>
public sealed record LvlUpWeapon : GradeSkillProcess
{
    public override void Start(HeroSituation hero) => hero.LevelUpWeapon();
}

/// <summary>Puts something where the hero is, again and again. It stays there.</summary>
public sealed record SpawnPeriodically(GearObject[] Prefabs, float Period) : PeriodicalProcess(Period)
{
    protected override void DoPeriodically(HeroSituation hero)
    {
        foreach (GearObject prefab in Prefabs)
        {
            hero.Spawn(prefab, hero.Position);
        }
    }
}

/// <summary>Puts something into the arena when the skill begins to work.</summary>
public sealed record SpawnOnce(GearObject[] Prefabs, LocationType Location = LocationType.Player, RevertType Revert = RevertType.Never) : GradeSkillProcess
{
    /// <summary>Those of the last time.</summary>
    private Entity[]? spawned;

    public override void Start(HeroSituation hero)
    {
        if (Revert == RevertType.WhenNewProcessStarts)
        {
            Despawn(hero);
        }

        Vector2 place = Location == LocationType.Player ? hero.Position : hero.LastKill;
        spawned ??= new Entity[Prefabs.Length];
        for (int i = 0; i < spawned.Length; i++)
        {
            spawned[i] = hero.Spawn(Prefabs[i], place);
        }
    }

    public override void End(HeroSituation hero)
    {
        if (Revert == RevertType.WhenProcessEnds)
        {
            Despawn(hero);
        }
    }

    private void Despawn(HeroSituation hero)
    {
        foreach (Entity entity in spawned ?? [])
        {
            hero.Commands.Add(entity, default(DestroyEntityTag));
        }
    }
}

public enum LocationType
{
    Player,
    LastKilledEnemy,
}

/// <summary>When what a skill has put into the arena goes away again.</summary>
public enum RevertType
{
    Never,
    WhenProcessEnds,
    WhenNewProcessStarts,
}
