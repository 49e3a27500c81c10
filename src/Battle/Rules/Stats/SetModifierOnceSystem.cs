/*
 * Turns each SetModifierOnce into a StatChange request to SetModifierSystem, then has the
 * component removed so that it takes effect only once. The entity itself stays.
 */
namespace Brightloom.Vantra.Battle.Rules.Stats;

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
            // How stays Replace: if one level gives 0.1 and the next 0.2, the part under Changer
            // is 0.2, not 0.3. Values for the weapon are kept apart.
            setModifier.Request(new StatChange(request.Type, request.Modifier, Changer, IsWeapon: request.IsWeapon));
            // Goes through the buffer because removing it here would change the set that the loop
            // is walking.
            commands.Remove<SetModifierOnce>(row);
        }
    }
}
