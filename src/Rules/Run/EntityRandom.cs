namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>The entity's own generator; see <see cref="NeedEntityRandom"/>.</summary>
public struct EntityRandom
{
    public Rng Value;
}

/// <summary>In a template: each copy is given an <see cref="EntityRandom"/> when its first frame begins.</summary>
public struct NeedEntityRandom;

public sealed class CreateEntityRandomSystem(World world, BattleRandom random)
    : EntitySystem(world, world.With<NeedEntityRandom>())
{
    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow newcomer in Entities)
        {
            commands.Add(newcomer, new EntityRandom { Value = random.Next() });
            commands.Remove<NeedEntityRandom>(newcomer);
        }

        commands.Play();
    }
}

/// <summary>Gives everything in the battle that draws lots a generator of its own.</summary>
public sealed class BattleRandom(BattleSettings settings)
{
    private uint next = settings.Seed ?? (uint)new RandomSource().NextInt(int.MaxValue);

    public Rng Next() => new(next++);

    public RandomSource NextSource() => new(next++);
}
