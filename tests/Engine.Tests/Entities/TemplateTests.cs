/*
 * Checks that references between the parts of a template lead to the matching parts of each copy.
 * The same tank is created directly and through a command buffer, because both ways must remap
 * single components and lists alike. References to entities outside the template must stay as they
 * are.
 */
using Brightloom.Engine.Entities;

namespace Brightloom.Engine.Tests.Entities;

public sealed class TemplateTests
{
    private readonly World world = new();

    [Fact]
    public void Each_copy_of_a_linked_group_refers_to_its_own_parts()
    {
        var tank = new Template("tank");
        Template turret = tank.Child("turret");
        Template barrel = turret.Child("barrel").With(new Length { Value = 3 });
        Entity enemy = world.Create();
        // Barrel names a part of the template and must change with each copy, while Target names
        // an entity of the world and must not.
        tank.With(new Aim { Barrel = barrel.Entity, Target = enemy })
            .WithItems(new Aim { Barrel = turret.Entity }, new Aim { Barrel = barrel.Entity });

        Entity first = world.Create(tank);
        CommandBuffer commands = world.CreateBuffer();
        Entity second = commands.Create(tank);
        // Goes to the root of the second copy only, so its barrel must keep the 3 from the
        // template.
        commands.Add(second, new Length { Value = 9 });
        commands.Play();

        foreach (Entity copy in new[] { first, second })
        {
            Entity itsTurret = Assert.Single(ChildrenOf(copy));
            Entity itsBarrel = Assert.Single(ChildrenOf(itsTurret));
            Assert.Equal(new Aim { Barrel = itsBarrel, Target = enemy }, world.Of<Aim>()[copy]);
            Assert.Equal([itsTurret, itsBarrel], world.Of<Items<Aim>>()[copy].AsSpan().ToArray().Select(aim => aim.Barrel));
            Assert.Equal(3, world.Of<Length>()[itsBarrel].Value);
        }

        Assert.Equal(9, world.Of<Length>()[second].Value);
        // Two tanks of three parts each and the enemy; the template's own parts don't count as
        // entities of the world.
        Assert.Equal(3 + 3 + 1, world.Count);
    }

    private List<Entity> ChildrenOf(Entity entity)
    {
        var children = new List<Entity>();
        foreach (Entity child in world.ChildrenOf(entity))
        {
            children.Add(child);
        }

        return children;
    }

    private struct Aim : IHoldsEntities
    {
        public Entity Barrel;
        public Entity Target;

        public void Remap(TemplateCopies copies)
        {
            Barrel = copies[Barrel];
            Target = copies[Target];
        }
    }

    private struct Length
    {
        public int Value;
    }
}
