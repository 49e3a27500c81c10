/*
 * Checks the arithmetic of HitPoints directly, without running a battle: first a single hit, then
 * a health bonus that comes and goes.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Damage;

public sealed class HitPointsTests
{
    [Theory]
    [InlineData(500, 50, 100, false, 25)] // Reduced to 75, of which the defence takes 50.
    [InlineData(500, 70, 100, false, 15)] // A fifth always comes through.
    [InlineData(10, 0, 100, false, 10)]
    [InlineData(40, 1000, 1, true, 40)]
    public void A_hit_costs_what_reduction_and_defence_leave(float hp, float defense, float damage, bool instantKill, float dealt)
    {
        var health = new HitPoints(hp, defense);
        // The floor is a fifth of the reduced damage: 75 - 70 would leave 5, so 15 is dealt.
        health.UpdateDamageReductionModifier(0.25f, DamageType.Melee);

        Assert.Equal(dealt, health.HitWith(damage, DamageType.Melee, instantKill), 3);
        Assert.Equal(hp - dealt, health.Value, 3);
    }

    [Fact]
    public void A_bonus_brings_health_and_takes_it_away_without_killing()
    {
        var health = new HitPoints(100);
        health.HitWith(20, DamageType.Projectile);
        // 80 of 100 are left; the bonus adds 50 to both numbers and counts as healing.
        health.UpdateMaxHpModifier(0.5f);
        Assert.Equal((130, 150, 50), (health.Value, health.MaxValue, health.ThisFrameHealing));

        health.HitWith(110, DamageType.Projectile);
        // 130 - 110 leaves 20, and losing the bonus of 50 stops at 1.
        health.UpdateMaxHpModifier(0);
        Assert.Equal((1, 100), (health.Value, health.MaxValue));

        health.HealingModifier = 0.5f;
        health.Heal(10);
        Assert.Equal(16, health.Value);
    }
}
