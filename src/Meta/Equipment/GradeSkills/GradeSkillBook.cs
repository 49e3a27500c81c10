using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.GradeSkills;
using Brightloom.Vantra.Battle.Rules.Stats;

namespace Brightloom.Vantra.Meta.Equipment.GradeSkills;

/// <summary>
/// What grades add to all equipment. The set of an item says when its skill works, the type says what it does. Each type changes
/// another value of the hero, so that a full outfit adds up. From epic on, each weapon and armour also has a skill of its own,
/// which lets its set play like no other. The texts are called "gradeskill_", grade and model.
/// </summary>
public static class GradeSkillBook
{
    private const float Rest = 12;

    /// <summary>What never rests works at a third.</summary>
    private const int AlwaysShare = 3;

    /// <summary>So many beaten enemies start what the second set does.</summary>
    private const int Crowd = 400;

    /// <summary>The shield that armours give.</summary>
    private const string Bubble = "bubble";

    private static readonly SetRow[] Sets =
    [
        new(1),
        new(2, new EnemyKilled(Crowd)),
        new(3, new DamageReceived()),
        new(4, new DropCollected(), new BoosterActivated("HealBooster")) { Work = 20 }, // Nobody finds much tea.
        new(5, new PlayerHpComparison(ComparisonType.Less, 50)),
    ];

    private static readonly TypeRow[] Types =
    [
        new(EquipmentType.Weapon, PlayerStatsType.Attack, "IncreaseAttack", 10, 20, value => new ChangeModifier(ModifierType.AttackDamage, value)),
        new(EquipmentType.Necklace, PlayerStatsType.Attack, "ReduceCooldown", 8, 15, value => new ChangeModifier(ModifierType.Cooldown, -value)),
        new(EquipmentType.Gloves, PlayerStatsType.Attack, "IncreaseSkillRange", 10, 20, value => new ChangeModifier(ModifierType.SkillRange, value)),
        new(EquipmentType.Shoes, PlayerStatsType.Health, "IncreaseMoveSpeed", 15, 25, value => new ChangeModifier(ModifierType.MoveSpeed, value)),
        new(EquipmentType.Belt, PlayerStatsType.Health, "RestoreHp", 5, 10, value => new HealPlayer(value)) { IsGift = true },
        new(EquipmentType.Armour, PlayerStatsType.Health, "ReduceEnemyDamage", 1, 2, value => new AddShield(Shield.Against(value, immunity: 0.5f) with { Name = Bubble })) { IsGift = true },
    ];

    /// <summary>A weapon alone, without an outfit that belongs to it.</summary>
    private static readonly SetRow FoldingRule = new(EquipmentExtensions.FoldingRule, new EliteEnemyKilled()) { Work = 20 };

    /// <summary>What weapons and armours also do from epic on, by model.</summary>
    private static readonly Dictionary<string, GradeSkill> Own = new[]
    {
        // The lamplighter shines without a pause, and his light goes out only once.
        new GradeSkill("wp.001", "Skills/ThornGlobe")
        {
            StartConditions = [new Always()],
            Processes = [new SpawnPeriodically([GearObject.PinRing], Period: 4)],
        },
        new GradeSkill("ar.001", "Skills/UpdateMaxHp")
        {
            OnStart = [new AddRevive(HpToRestore: 100, ImmunityAfterRevive: 2)],
            StartConditions = [new Revived()],
            Processes = [new SpawnOnce([GearObject.Thump]), new ChangeModifier(ModifierType.AttackDamage, 30)],
            EndConditions = [new TimePassed(20)],
        },

        // The tailor cuts many open at once, and mends himself with their thread.
        new GradeSkill("wp.002", "Skills/ThornGlobe")
        {
            StartConditions = [new EnemyKilled(100)],
            Processes = [new SpawnOnce([GearObject.PinRing], LocationType.LastKilledEnemy)],
            EndConditions = [new Always()],
            Cooldown = 3,
        },
        new GradeSkill("ar.002", "Skills/HealBooster")
        {
            StartConditions = [new EnemyKilled(Crowd)],
            Processes = [new HealConstantly(PercentPerSecond: 1)],
            EndConditions = [new TimePassed(8)],
            Cooldown = Rest,
        },

        // The sweeper beats whoever touches him, and recovers while nobody does.
        new GradeSkill("wp.003", "Skills/Bat")
        {
            StartConditions = [new DamageReceived()],
            Processes = [new SpawnOnce([GearObject.Thump])],
            EndConditions = [new Always()],
            Cooldown = 20,
        },
        new GradeSkill("ar.003", "Skills/HealBooster")
        {
            StartConditions = [new PlayerMoving(Seconds: 5)],
            Processes = [new HealPercentPeriodically(Percent: 1, Period: 3)],
            EndConditions = [new DamageReceived()],
            Cooldown = 0,
        },

        // The tinker has improved his weapon; whatever heals him makes him lucky, and what breaks goes off with a bang.
        new GradeSkill("wp.004", "Skills/Pistol")
        {
            OnStart = [new LvlUpWeapon(), new LvlUpWeapon()],
            StartConditions = [new PlayerHealed()],
            Processes = [new ChangeModifier(ModifierType.CritChance, 40)],
            EndConditions = [new TimePassed(20)],
            Cooldown = 0,
        },
        new GradeSkill("ar.004", "Skills/Mine")
        {
            StartConditions = [new ShieldDestroyedCondition(Bubble)],
            Processes = [new SpawnOnce([GearObject.Thump]), new AddShield(Shield.For(5))],
            EndConditions = [new Always()],
            Cooldown = 0,
        },

        // The stoker is at his best when it gets hot.
        new GradeSkill("wp.005", "Skills/Molotov")
        {
            StartConditions = [new PlayerHpComparison(ComparisonType.Less, 50)],
            Processes = [new SpawnPeriodically([GearObject.Flame], Period: 0.5f)],
            EndConditions = [new TimePassed(12)],
            Cooldown = Rest,
        },
        new GradeSkill("ar.005", "Skills/ForceField")
        {
            StartConditions = [new PlayerHpComparison(ComparisonType.Less, 50)],
            Processes = [new SpawnOnce([GearObject.LooseThreads], Revert: RevertType.WhenProcessEnds)],
            EndConditions = [new TimePassed(12)],
            Cooldown = Rest,
        },

        // Who measures well hits the great ones where it counts.
        new GradeSkill("wp.101", "Skills/GradedBlade")
        {
            OnStart = [new ChangeModifier(ModifierType.AttackDamageToElite, 50)],
            StartConditions = [new EliteEnemyKilled()],
            Processes = [new ChangeModifier(ModifierType.CritChance, 50), new ChangeModifier(ModifierType.CritMultiplier, 100)],
            EndConditions = [new TimePassed(60)],
            Cooldown = 0,
        },
    }.ToDictionary(skill => skill.Name);

    private static readonly Dictionary<string, GradeSkillsDescriptor> All = Sets.SelectMany(set => Types.Select(type => Describe(set, type)))
        .Append(Describe(FoldingRule, Types[0]))
        .ToDictionary(descriptor => descriptor.Model);

    public static GradeSkillsDescriptor GetDescriptorFor(IEquipmentItem item) =>
        All.GetValueOrDefault(item.TypeAndSet()) ?? new GradeSkillsDescriptor(item.TypeAndSet(), []);

    private static GradeSkillsDescriptor Describe(SetRow set, TypeRow type)
    {
        string model = EquipmentExtensions.GetTypeAndSet(EquipmentExtensions.GetIdFor(type.Type, EquipmentGrade.Normal, set.Number));
        GradeSkill? own = Own.GetValueOrDefault(model);
        return new GradeSkillsDescriptor(model,
        [
            new(EquipmentGrade.Good) { Passive = new(type.Stat, 3) },
            new(EquipmentGrade.Better) { Active = Create(model, set, type, type.Better), SkipOnHigherGrade = own is null },
            new(EquipmentGrade.Excellent) { Passive = new(type.Stat, 5) },
            new(EquipmentGrade.Epic) { Active = own ?? Create(model, set, type, type.Epic) },
            new(EquipmentGrade.Legendary) { Passive = new(type.Stat, 10) },
        ]);
    }

    private static GradeSkill Create(string model, SetRow set, TypeRow type, int value)
    {
        bool isAlways = set.Starts.Length == 0;
        var skill = new GradeSkill(model, "Skills/" + type.Icon)
        {
            StartConditions = isAlways ? [new Always()] : set.Starts,
            Processes = [type.Do(isAlways && !type.IsGift ? (int)MathF.Round((float)value / AlwaysShare) : value)],
        };
        return type.IsGift ? skill with { EndConditions = [new Always()], Cooldown = (set.Work + Rest) * (isAlways ? AlwaysShare : 1) }
            : isAlways ? skill
            : skill with { EndConditions = [new TimePassed(set.Work)], Cooldown = Rest };
    }

    /// <param name="Starts">When the skills of the set begin to work; without any they always do.</param>
    private sealed record SetRow(int Number, params GradeSkillCondition[] Starts)
    {
        /// <summary>Seconds.</summary>
        public float Work { get; init; } = 8;
    }

    /// <param name="Icon">Of the skill that does the like.</param>
    /// <param name="Better">The value from better on.</param>
    /// <param name="Epic">The value that takes its place from epic on.</param>
    private sealed record TypeRow(
        EquipmentType Type, PlayerStatsType Stat, string Icon, int Better, int Epic, Func<int, GradeSkillProcess> Do)
    {
        /// <summary>It is given at once, and the hero keeps it.</summary>
        public bool IsGift { get; init; }
    }
}
