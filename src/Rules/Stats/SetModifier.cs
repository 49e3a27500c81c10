namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>Changes one of the hero's values. What comes before there is a hero waits for him.</summary>
public sealed class SetModifierSystem(World world, StatModifiers modifiers)
    : RequestSystem<StatChange>(world, needed: world.With<PlayerTag>())
{
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<PlayerAttackReference> attacks = world.Of<PlayerAttackReference>();
    private readonly Components<CollectDropField> collecting = world.Of<CollectDropField>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();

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

public sealed class SetModifierOnceSystem(World world) : EntitySystem(world, world.With<SetModifierOnce>())
{
    /// <summary>All of them speak as one source, so that the next level of a skill replaces the one before.</summary>
    public const string Changer = "Once";

    private readonly Components<SetModifierOnce> modifiers = world.Of<SetModifierOnce>();
    private readonly SetModifierSystem setModifier = world.Systems.Get<SetModifierSystem>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        foreach (EntityRow row in Entities)
        {
            SetModifierOnce request = modifiers[row];
            setModifier.Request(new StatChange(request.Type, request.Modifier, Changer, IsWeapon: request.IsWeapon));
            commands.Remove<SetModifierOnce>(row);
        }
    }
}
