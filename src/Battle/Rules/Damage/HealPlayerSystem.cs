namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Heals the hero by so many percent of his full health, and by his <see cref="AdditionalHeal"/>.</summary>
public sealed class HealPlayerSystem : RequestSystem<float>
{
    private readonly Components<PlayerTag> players;
    private readonly Components<HitPoints> healths;
    private readonly Components<AdditionalHeal> additions;

    public HealPlayerSystem(World world)
        : base(world)
    {
        players = world.Of<PlayerTag>();
        healths = world.Of<HitPoints>();
        additions = world.Of<AdditionalHeal>();
        Require<PlayerTag>();
    }

    protected override void Fulfil(in float request)
    {
        Entity hero = players.Only();
        additions.TryGet(hero, out AdditionalHeal addition);
        healths[hero].Heal(request, addition.Value);
    }
}
