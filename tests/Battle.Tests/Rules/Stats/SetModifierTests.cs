/*
 * Checks how changes from several sources add up to one modifier and reach the hero. A change
 * either goes as a request to SetModifierSystem, or lies as a SetModifierOnce component on an
 * entity, and takes effect in a later step; StatModifiers, which does the sums, is also tested
 * alone. It keeps one value per type and source, and those for the weapon apart from the rest.
 */
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Rules.Stats;

public sealed class SetModifierTests
{
    [Fact]
    public void All_changes_of_one_frame_count()
    {
        using var battle = new TestBattle();
        var setModifier = battle.World.Systems.Get<SetModifierSystem>();

        setModifier.Request(new StatChange(ModifierType.AttackDamage, 0.3f, "coat"));
        setModifier.Request(new StatChange(ModifierType.AttackDamage, 0.1f, "scarf", ModifyingType.Add));
        setModifier.Request(new StatChange(ModifierType.AttackDamage, 0.1f, "scarf", ModifyingType.Add));
        setModifier.Request(new StatChange(ModifierType.AttackDamage, 5, "needle", IsWeapon: true));
        battle.Steps(1);

        // Coat gives 0.3 and scarf twice 0.1, since Add piles up within a source: 0.5. The 5 for
        // the weapon stays out of it.
        Assert.Equal(0.5f, battle.Of<PlayerAttackReference>(battle.Hero).Modifier, 5);
        Assert.Equal(5, battle.Get<StatModifiers>().Get(ModifierType.AttackDamage, isWeapon: true));

        // Without Add a change replaces what its source gave before, so 0 takes the coat away and
        // leaves the scarf's 0.2.
        setModifier.Request(new StatChange(ModifierType.AttackDamage, 0, "coat"));
        battle.Steps(1);
        Assert.Equal(0.2f, battle.Of<PlayerAttackReference>(battle.Hero).Modifier, 5);
    }

    [Theory]
    [InlineData(ModifierType.Cooldown, -0.7f, -0.9f)]
    [InlineData(ModifierType.SkillSpeed, -0.7f, -0.9f)]
    [InlineData(ModifierType.MaxHP, -0.7f, -0.9f)]
    [InlineData(ModifierType.GoldIncome, -0.7f, -1)]
    [InlineData(ModifierType.DamageReductionMelee, 0.7f, 1)]
    [InlineData(ModifierType.AttackDamage, 0.7f, 1.4f)]
    public void Sources_together_never_turn_a_value_into_its_opposite(ModifierType type, float each, float total)
    {
        var modifiers = new StatModifiers();
        modifiers.Modify(new StatChange(type, each, "scarf"));
        // The limit applies to the sum: two times -0.7 would be -1.4 and stops at -0.9, or at -1
        // for gold. Attack damage has no such stop at 1 and reaches 1.4.
        Assert.Equal(total, modifiers.Modify(new StatChange(type, each, "coat")));
        modifiers.Modify(new StatChange(type, 0, "coat"));
        modifiers.Modify(new StatChange(type, each, "needle", IsWeapon: true));
        // With the coat back at 0, the scarf alone makes up the general value. The main weapon
        // adds the needle to it, under the same limit.
        Assert.Equal((each, total), (modifiers.Get(type), modifiers.GetForMainWeapon(type)));
    }

    [Fact]
    public void A_change_before_there_is_a_hero_waits_for_him()
    {
        using var battle = new TestBattle(hasHero: false);
        Entity perk = battle.World.Create();
        battle.World.Add(perk, new SetModifierOnce { Type = ModifierType.MaxHP, Modifier = 0.5f });
        battle.Steps(3);

        Entity hero = battle.World.Create(Heroes.Create(battle.Loop.Platform.Pictures));
        battle.Steps(1);
        // The perk outlives three steps without a hero, then raises his hit points by half, 100 to
        // 150, and is used up, so that it can't work twice.
        Assert.Equal(150, battle.Of<HitPoints>(hero).Value);
        Assert.False(battle.World.Of<SetModifierOnce>().Has(perk));
    }
}
