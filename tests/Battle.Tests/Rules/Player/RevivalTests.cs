/*
 * Checks what happens when the hero's health is used up while he still has an AdditionalLife. He
 * lies on the ground with Revive active, gets up with part of his health, and disappears once no
 * life is left. The creeps here deal 1000, so that one bite is enough, and the frame counts follow
 * the phases of falling, rising and protection.
 */
using Brightloom.Vantra.Battle.Tests.Rules.Weapons;
namespace Brightloom.Vantra.Battle.Tests.Rules.Player;

public sealed class RevivalTests
{
    [Fact]
    public void A_hero_with_another_life_comes_back_and_is_safe_for_a_while()
    {
        using var battle = new TestBattle();
        // The local shares its content with the hero's component, so the count read later shows
        // the life that was spent.
        Items<AdditionalLife> lives = battle.Of<Items<AdditionalLife>>(battle.Hero);
        lives.Add(new AdditionalLife { Id = "first", HpToRestore = 0.5f, ImmunityAfterRevive = 1 });
        lives.Add(new AdditionalLife { Id = "second", HpToRestore = 1 });
        var revived = new List<string>();
        battle.World.Systems.Get<RevivePlayerSystem>().Revived += revived.Add;
        Entity creep = battle.AddCreep(Vector2.Zero);
        battle.Of<DamageAmount>(creep).BaseValue = 1000;

        battle.Steps(2);
        Assert.True(battle.Of<Revive>(battle.Hero).IsReviving);
        battle.Steps(80);
        // While he lies there, the creep on the same spot must have no contact with him, or it
        // would bite him again.
        Assert.Equal((0, 0), (Health(), battle.Of<Items<DamagingCollision>>(creep).Count));

        battle.Steps(20);
        // HpToRestore is a share of the full health, so 0.5 gives 50.
        Assert.Equal((50, 1), (Health(), lives.Count));
        Assert.Equal(["first"], revived);

        // His protection ends, the next bite kills him, he returns once more and then dies for good.
        battle.Steps(60 + 45 + 95);
        Assert.Equal(["first", "second"], revived);
        battle.Steps(60);
        Assert.False(battle.World.Exists(battle.Hero));

        float Health() => battle.Of<HitPoints>(battle.Hero).Value;
    }

    [Fact]
    public void Healing_that_comes_too_late_doesnt_cost_the_other_life()
    {
        using var battle = new TestBattle();
        battle.Of<Items<AdditionalLife>>(battle.Hero).Add(new AdditionalLife { Id = "only", HpToRestore = 1 });
        Entity creep = battle.AddCreep(new Vector2(0.1f, 0));
        battle.Of<DamageAmount>(creep).BaseValue = 1000;
        // In the frame in which he falls, his weapon still heals him for a hit.
        Entity weapon = battle.World.Create(TestWeapon.Create()
            .With(new Muzzle { Fan = 1 })
            .With(new ShotTimer { Value = 100 })
            .With(new HealAfterDealingDamage { Percent = 5, MostPerSalvo = 100 })
            .WithItems<WeaponDamageInflicted>());
        // The link to the weapon is what lets the shot's hit on the creep heal the hero. The
        // healing must not lift him above zero and so get in the way of his return.
        battle.World.Add(battle.AddShot(Vector2.Zero), new LaunchedFromWeapon { Value = weapon });

        battle.Steps(5);
        Assert.True(battle.World.Exists(battle.Hero));
        Assert.True(battle.Of<Revive>(battle.Hero).IsReviving);

        // Nor does tea that is drunk while he lies on the ground.
        battle.World.Add(battle.Hero, new AdditionalHeal { Value = 7 });
        // Healing reaches him in two ways, as a component and as a request, and neither may end
        // the revival.
        battle.World.Systems.Get<HealPlayerSystem>().Request(30);
        battle.Steps(5);
        Assert.True(battle.World.Exists(battle.Hero));
    }
}
