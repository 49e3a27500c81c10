/*
 * Gives each entity marked NeedEntityRandom its own generator and removes the mark, so it happens
 * once.
 */
namespace Brightloom.Vantra.Battle.Rules.Run;

public sealed class CreateEntityRandomSystem : EntitySystem
{
    private readonly BattleRandom random;
    private readonly Query newcomers;

    public CreateEntityRandomSystem(World world, BattleRandom random)
        : base(world)
    {
        this.random = random;
        newcomers = world.With<NeedEntityRandom>();
        Require(newcomers);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow newcomer in newcomers)
        {
            // Seeds are handed out in sequence, so the order of the newcomers decides who gets
            // which.
            commands.Add(newcomer, new EntityRandom { Value = random.Next() });
            commands.Remove<NeedEntityRandom>(newcomer);
        }

        // Played here, so later systems already find the EntityRandom.
        commands.Play();
    }
}
