/*
 * Plays battle steps with a shot lying on a shielded creep and reads from the creep's health how
 * many hits the shield took. A second test breaks a shield and looks at what vanishes with it,
 * tied to it either through a list on the creep or by the shield's name.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Damage;

public sealed class ShieldTests
{
    [Theory]
    [InlineData(2, 0, true, 2)]
    [InlineData(1, 0.1f, true, 7)] // The first hit, and six steps of immunity.
    [InlineData(0, 0.1f, true, 6)]
    [InlineData(0, 0, false, 20)]
    public void A_shield_takes_hits_for_its_owner(int hits, float immunity, bool canBeDestroyed, int taken)
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(5, 0));
        battle.World.Add(creep, canBeDestroyed ? Shield.Against(hits, immunity) : Shield.Eternal);
        battle.AddShot(new Vector2(5, 0), damage: 1);

        // The touch is seen in the first step and hurts in each of the 20 after it.
        battle.Steps(21);
        // Each hit that gets past the shield costs 1 of 100 health. With one hit and 0.1 seconds
        // of immunity 7 of 20 are taken, so 87 are left.
        Assert.Equal(100 - (20 - taken), battle.Of<HitPoints>(creep).Value);
        Assert.Equal(!canBeDestroyed, battle.World.Of<Shield>().Has(creep));
    }

    [Fact]
    public void A_breaking_shield_takes_along_what_hangs_on_it()
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(new Vector2(5, 0)), companion = battle.World.Create();
        Entity gate = battle.World.Create(), otherGate = battle.World.Create();
        battle.World.Add(creep, Shield.Against(1) with { Name = "gate" });
        battle.World.Add<Items<DestroysWithShield>>(creep);
        battle.Of<Items<DestroysWithShield>>(creep).Add(new DestroysWithShield { Entity = companion });
        battle.World.Add(gate, new DestroyWithShield { Name = "gate" });
        battle.World.Add(otherGate, new DestroyWithShield { Name = "other gate" });
        // While the shield holds, the passing of steps must not remove anything tied to it.
        battle.Steps(2);
        Assert.True(battle.World.Exists(gate) && battle.World.Exists(companion));

        battle.AddShot(new Vector2(5, 0));
        // The touch is seen in the first step and breaks the one-hit shield in the second.
        battle.Steps(2);
        Assert.False(battle.World.Exists(gate) || battle.World.Exists(companion));
        Assert.True(battle.World.Exists(otherGate) && battle.World.Exists(creep));
    }
}
