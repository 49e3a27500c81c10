/*
 * Checks how the values of a new enemy are multiplied from its wave, the run and the stage. The
 * modifiers and the stage time have to be set before the step that gives the newcomer its values.
 * A second creep without OverridableTag shows that enemies already there keep what they have.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Characters;

public sealed class EnemyValuesTests
{
    /// <summary>The stage becomes harder after 60 seconds.</summary>
    [Theory]
    [InlineData(0, 1, 1, "100 5 15 2")]
    [InlineData(59, 2, 1.2f, "200 5 18 2")]
    [InlineData(60, 2, 1.2f, "300 10 72 6")]
    public void Newcomers_have_values_after_their_wave_the_run_and_the_stage(float time, float runHp, float runAttack, string expected)
    {
        using var battle = new TestBattle();
        battle.Get<EnemyModifierProvider>().HpModifier = runHp;
        battle.Get<EnemyModifierProvider>().AttackModifier = runAttack;
        ((StageDifficultiesConfig)battle.Get<IStageDifficultiesConfig>()).Values.AddRange(
        [
            new() { Id = "this", ActivationTime = 60, HpModifier = 1.5f, DefenceModifier = 2, AttackModifier = 4, SpeedModifier = 3 },
            new() { Id = "this", HpModifier = 1, DefenceModifier = 1, AttackModifier = 1, SpeedModifier = 1 },
            new() { Id = "other", HpModifier = 99 },
        ]);
        battle.Get<StageDifficulty>().Setup("this");
        battle.Get<StageDifficulty>().Process(time);

        Entity veteran = battle.AddCreep(new(9, 9), hp: 7);
        Entity newcomer = battle.AddCreep(new(9, 0));
        battle.World.Add(newcomer, new EnemyData { Values = new(100, 5, 10, 2), Overrides = new(1, 1, 1.5f, 1) });
        battle.World.Add<OverridableTag>(newcomer);
        battle.Steps(1);

        HitPoints health = battle.Of<HitPoints>(newcomer);
        // The format hides the small float error that the products leave in the attack.
        Assert.Equal(expected, $"{health.Value} {health.Defense} {battle.Of<DamageAmount>(newcomer).Value:0.##} {battle.Of<MoveSpeed>(newcomer).CurrentValue}");
        Assert.Equal(7, battle.Of<HitPoints>(veteran).Value);
    }
}
