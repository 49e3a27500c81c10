/*
 * Checks rules of three special weapons, two of them directly on their components and the
 * lightning in a running battle.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

public sealed class SpecialWeaponTests
{
    [Fact]
    public void Shuttles_begin_inside_their_room_two_from_each_side()
    {
        var shuttles = new Shuttles { Room = new(10, 6), Radius = 0.5f, Padding = 1.5f };
        // Half the room less the radius gives 5 - 0.5 = 4.5 across. Each group of four starts
        // takes the next multiple of the padding, so the fifth stands at 3.
        Vector2[] starts = [new(4.5f, 1.5f), new(4.5f, -1.5f), new(-4.5f, 1.5f), new(-4.5f, -1.5f), new(4.5f, 3)];
        Assert.Equal(starts, Enumerable.Range(0, 5).Select(index => shuttles.StartOf(index)));
    }

    [Fact]
    public void A_weapon_heals_so_many_times_in_a_salvo()
    {
        var healing = new HealAfterDealingDamage { MostPerSalvo = 2 };
        // The count begins anew when the salvo number changes, so the order of the calls matters.
        Assert.Equal([true, true, false, true, true, false], new[] { 0, 0, 0, 1, 1, 1 }.Select(salvo => healing.TryHeal(salvo)));
    }

    [Fact]
    public void Lightning_waits_for_somebody_to_strike()
    {
        using var battle = new TestBattle();
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.Lightning, 1));
        // Five seconds without a target must not use up the strike; it falls within six steps of
        // the creep's arrival and takes 30.
        battle.Steps(300);
        var creep = battle.AddCreep(new(4, 0));
        battle.Steps(6);
        Assert.Equal(70, battle.Of<HitPoints>(creep).Value);
    }
}
