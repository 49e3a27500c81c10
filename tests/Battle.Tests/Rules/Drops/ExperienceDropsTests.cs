/*
 * Checks which experience bead a fallen enemy leaves and what becomes of it. Enemies of a wave
 * draw from a stock that Setup works out from the wave's row, while summoned ones draw by chance
 * from a table under their own name. The last test follows one bead through the battle, from the
 * death tag to the hero's experience.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Drops;

public sealed class ExperienceDropsTests
{
    /// <summary>
    /// The counts start with None, then follow the four weights. In the first row 10 creeps at 0.5
    /// make 5 beads; the weights give 2.5, 1.5 and 1, rounded down to 2, 1 and 1, and the other 6
    /// draws are None. Weights may add up to more than 1: the last row gives 15 beads for 10
    /// creeps.
    /// </summary>
    [Theory]
    [InlineData(10, 0.5f, new[] { 0.5f, 0.3f, 0.2f, 0 }, new[] { 6, 2, 1, 1, 0 })]
    [InlineData(10, 1, new[] { 0.7f, 0, 0, 0.3f }, new[] { 0, 7, 0, 0, 3 })]
    [InlineData(10, 0, new[] { 1f, 1, 1, 1 }, new[] { 10, 0, 0, 0, 0 })]
    [InlineData(10, 1, new[] { 1f, 0.5f, 0, 0 }, new[] { 0, 10, 5, 0, 0 })]
    public void A_wave_leaves_as_many_beads_of_each_size_as_its_row_promises(int creeps, float chance, float[] weights, int[] counts)
    {
        using var battle = new TestBattle();
        var experience = battle.Get<SpawnDropService>();
        experience.Setup([new WaveExpInfo(1, "", weights[0], weights[1], weights[2], weights[3], chance, creeps)]);
        ExpDropType[] drawn = [.. Enumerable.Range(0, counts.Sum()).Select(_ => experience.Draw(new WaveId { Id = 1 }, summon: null))];
        Assert.Equal(counts, Enum.GetValues<ExpDropType>().Select(type => drawn.Count(other => other == type)));
        // The stock is used up by now, so one more draw from the same wave gives nothing.
        Assert.Equal(ExpDropType.None, experience.Draw(new WaveId { Id = 1 }, summon: null));
    }

    [Fact]
    public void Those_whom_others_call_leave_what_their_own_table_says()
    {
        using var battle = new TestBattle();
        var experience = battle.Get<SpawnDropService>();
        // Two rows share a name and the first one counts: at a chance of 0.3, about 300 of 1000
        // draws are Simple. The moth has a chance of 1 but no weights, which still means None.
        experience.SetupForSummons([new("rabbit", 0, 1, 0.004f, 0, 0.3f), new("rabbit", 0, 0, 0, 1, 1), new("moth", 0, 0, 0, 0, 1)]);
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => experience.Draw(default, "rabbit") == ExpDropType.Simple), 250, 350);
        Assert.Equal(ExpDropType.None, experience.Draw(default, "moth"));
    }

    [Fact]
    public void A_bead_jumps_out_of_the_fallen_and_fills_the_bar()
    {
        using var battle = new TestBattle();
        battle.Get<SpawnDropService>().Setup([new WaveExpInfo(1, "", 0, 1, 0, 0, DropChance: 1, CreepsTotalCount: 2)]);
        // The bead lands at most 0.6 from (2, 0), so a reach of 3 is sure to cover it without the
        // hero moving.
        battle.Of<CollectDropField>(battle.Hero).BaseDistance = 3;
        Entity beaten = Add(new Vector2(2, 0)), cleared = Add(new Vector2(0, 2));
        battle.World.Add(beaten, default(DestroyEntityTag));
        // The row has a bead for both creeps, so it is this flag that leaves only one on the
        // field.
        battle.World.Add(cleared, new DestroyEntityTag { DoNotProduceDrops = true });
        battle.Steps(2);
        Entity bead = battle.World.Of<Drop>().Only();
        Assert.InRange(Vector2.Distance(battle.Of<LocalTransform>(bead).Point, new Vector2(2, 0)), 0, 0.6f);

        battle.Steps(90);
        Assert.False(battle.World.Exists(bead));
        Assert.Equal(3, battle.Get<StageExperience>().Value, 0.001);

        Entity Add(Vector2 point)
        {
            Entity creep = battle.AddCreep(point);
            battle.Of<WaveId>(creep).Id = 1;
            return creep;
        }
    }
}
