/*
 * Heals the hero by a share of his health when a weapon of his team has damage recorded. How often
 * this may happen in a salvo is counted in the weapon's own component, against the salvo number of
 * its ShotTimer.
 */
namespace Brightloom.Vantra.Battle.Rules.Weapons;

public sealed class HealAfterDealingDamageSystem : EntitySystem
{
    private readonly Query weapons;
    private readonly Components<HealAfterDealingDamage> healings;
    private readonly Components<Items<WeaponDamageInflicted>> inflicted;
    private readonly Components<ShotTimer> timers;
    private readonly Components<TeamMarker> teams;
    private readonly Components<HitPoints> healths;
    private readonly Components<PlayerTag> players;

    public HealAfterDealingDamageSystem(World world)
        : base(world)
    {
        weapons = world.With<HealAfterDealingDamage, Items<WeaponDamageInflicted>>().With<ShotTimer, TeamMarker>();
        healings = world.Of<HealAfterDealingDamage>();
        inflicted = world.Of<Items<WeaponDamageInflicted>>();
        timers = world.Of<ShotTimer>();
        teams = world.Of<TeamMarker>();
        healths = world.Of<HitPoints>();
        players = world.Of<PlayerTag>();
        Require<PlayerTag>();
        Require(weapons);
    }

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in weapons)
        {
            // TryHeal comes last because asking it uses up a heal. Several hits in one update heal
            // once; with MostPerSalvo at 2, the third such update of a salvo heals nothing.
            if (teams[weapon].TeamId == TeamId.Player && inflicted[weapon].Count > 0 && healings[weapon].TryHeal(timers[weapon].Salvos))
            {
                healths[players.Only()].Heal(healings[weapon].Percent);
            }
        }
    }
}
