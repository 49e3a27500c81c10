namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>Changes one of the hero's values. What comes before there is a hero waits for him.</summary>
public sealed class SetModifierSystem : RequestSystem<StatChange>
{
    private readonly StatModifiers modifiers;
    private readonly Components<PlayerTag> players;
    private readonly Components<HitPoints> healths;
    private readonly Components<PlayerAttackReference> attacks;
    private readonly Components<CollectDropField> collecting;
    private readonly Components<MoveSpeed> speeds;

    public SetModifierSystem(World world, StatModifiers modifiers)
        : base(world)
    {
        this.modifiers = modifiers;
        players = world.Of<PlayerTag>();
        healths = world.Of<HitPoints>();
        attacks = world.Of<PlayerAttackReference>();
        collecting = world.Of<CollectDropField>();
        speeds = world.Of<MoveSpeed>();
        Require<PlayerTag>();
    }

    protected override void Fulfil(in StatChange change)
    {
        float total = modifiers.Modify(change);
        if (change.IsWeapon)
        {
            // Read by whoever handles the main weapon's shots; the hero's own value is another one.
            return;
        }

        Entity player = players.Only();
        switch (change.Type)
        {
            case ModifierType.MaxHP:
                healths[player].UpdateMaxHpModifier(total);
                break;
            case ModifierType.DamageReductionMelee:
                healths[player].UpdateDamageReductionModifier(total, DamageType.Melee);
                break;
            case ModifierType.DamageReductionProjectile:
                healths[player].UpdateDamageReductionModifier(total, DamageType.Projectile);
                break;
            case ModifierType.Healing:
                healths[player].HealingModifier = total;
                break;
            case ModifierType.AttackDamage:
                attacks[player].Modifier = total;
                break;
            case ModifierType.LootRange:
                collecting[player].Modifier = total;
                break;
            case ModifierType.MoveSpeed:
                speeds[player].Modifier = total;
                break;
            default:
                // All others are read where they are needed, from StatModifiers.
                break;
        }
    }
}

/// <summary>On an entity, usually that of a passive skill: changes one of the hero's values when it appears.</summary>
public struct SetModifierOnce
{
    public ModifierType Type;
    public float Modifier;
    public bool IsWeapon;
}

public sealed class SetModifierOnceSystem : EntitySystem
{
    /// <summary>All of them speak as one source, so that the next level of a skill replaces the one before.</summary>
    public const string Changer = "Once";

    private readonly Query requests;
    private readonly Components<SetModifierOnce> modifiers;
    private readonly SetModifierSystem setModifier;
    private readonly EndSimulation endSimulation;

    public SetModifierOnceSystem(World world)
        : base(world)
    {
        requests = world.With<SetModifierOnce>();
        modifiers = world.Of<SetModifierOnce>();
        setModifier = world.Systems.Get<SetModifierSystem>();
        endSimulation = world.Systems.Get<EndSimulation>();
        Require(requests);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow row in requests)
        {
            SetModifierOnce request = modifiers[row];
            setModifier.Request(new StatChange(request.Type, request.Modifier, Changer, IsWeapon: request.IsWeapon));
            commands.Remove<SetModifierOnce>(row);
        }
    }
}
