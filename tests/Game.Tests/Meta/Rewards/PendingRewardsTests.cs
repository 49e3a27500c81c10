/*
 * Exercises the keeper of rewards that the player has earned but not yet received. Each row of
 * Changes runs against the keeper of a new TestLobby, and the outcome is read from what the keeper
 * would save, not from its in-memory packs. The helpers at the end register a debt, turn it into a
 * grant and report an arrival, which is the order a reward goes through. The second test feeds the
 * keeper a stored save with entries it cannot read and follows them through loading and saving.
 */
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Keystave.Saves;
using Keystave.Saves.Format;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

/// <summary>What the player is owed is written "episode: energy energy".</summary>
public sealed class PendingRewardsTests
{
    /// <summary>
    /// Packs are separated by commas and energies within a pack by spaces, so "3: 5, 3: 5" is two
    /// packs while "3: 8 9" is one. In the third row two equal debts exist and the grant replaces
    /// only the second pack; the arrival of 5 settles one of them, and the other 5 stays owed.
    /// </summary>
    public static TheoryData<string, Action<IPendingRewardsKeeper>, string> Changes { get; } = new()
    {
        { "what is earned twice is owed twice", k => { Owe(k, "3", 5); Owe(k, "3", 5); }, "3: 5, 3: 5" },
        { "a grant takes the place of what was owed", k => Grant(k, Owe(k, "3", 2), 8, 9), "3: 8 9" },
        { "a grant pays no equal debt", k => { Owe(k, "3", 5); Grant(k, Owe(k, "3", 5), 5); Arrive(k, 5); }, "3: 5" },
        { "what has arrived is owed no more", k => { Grant(k, null, 8, 9); Arrive(k, 8); }, "3: 9" },
        { "a second arrival changes nothing", k => { Grant(k, null, 8); Arrive(k, 8); Arrive(k, 8); }, "" },
        { "a grant of nothing is not owed", k => Grant(k, Owe(k, "3")), "" },
        { "two equal grants on their way are two", k => { Grant(k, null, 5); Grant(k, null, 5); Arrive(k, 5); }, "3: 5" },
        { "the same earned again during a grant is owed, too", k => { Grant(k, null, 5); Owe(k, "3", 5); Arrive(k, 5); }, "3: 5" },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void What_is_owed_follows_the_grants(string rule, Action<IPendingRewardsKeeper> change, string expected)
    {
        var keeper = new TestLobby().Resolve<IPendingRewardsKeeper>();

        change(keeper);

        // Saving goes through ISaveable because the save data shows both the packs and their
        // order. The cast in the next statement holds only because the rows owe nothing but
        // energy.
        var save = (PendingRewardsSaveData)((ISaveable)keeper).Serialize();
        Assert.Equal(expected, string.Join(", ", save.Rewards.Select(pack =>
            $"{pack.Metadata.SubSource}: {string.Join(' ', pack.Rewards.Cast<EnergyRewardConfig>().Select(config => config.Amount))}")));
        // HasAnyRewards has to agree with the saved packs. A pack whose last reward has arrived,
        // or that was replaced by nothing, must therefore be gone and not linger empty.
        Assert.True(keeper.HasAnyRewards() == (expected != ""), rule);
    }

    [Fact]
    public void Rewards_that_this_build_does_not_know_harm_no_others_and_wait_for_one_that_does()
    {
        var lobby = new TestLobby();
        JsonSerializer serializer = lobby.Resolve<ISaveJson>().CreateSerializer();
        var keeper = lobby.Resolve<IPendingRewardsProvider>();
        // One entry is readable, one has an unknown type, and one has a known type whose Amount is
        // no number. The last two fail for different reasons but must be treated alike.
        var stored = JObject.Parse("""
            {
              "Rewards": [
                {
                  "Rewards": [{ "type": "energy", "Amount": 5 }, { "type": "dragon", "Heads": 3 }, { "type": "energy", "Amount": "many" }],
                  "Metadata": { "$type": "Brightloom.Vantra.Meta.Rewards.Model.RewardsMetadata, Game", "Source": "restore", "SubSource": "3" }
                }
              ]
            }
            """);

        ((ISaveable)keeper).Deserialize(stored.ToObject<PendingRewardsSaveData>(serializer)!, default);

        // Only the readable energy is offered for granting, yet its pack keeps the metadata.
        PendingRewardsPack pack = Assert.Single(keeper.GetPendingRewards());
        Assert.Equal([new EnergyReward(5)], pack.Rewards);
        Assert.Equal(new RewardsMetadata { Source = "restore", SubSource = "3" }, pack.Metadata);
        var written = JObject.FromObject(((ISaveable)keeper).Serialize(), serializer);
        // All three entries are written back in their old order. The first was rebuilt from an
        // object, so Amount now precedes type; the other two keep their property order and even
        // the value "many".
        Assert.Equal(
            ["""{"Amount":5,"type":"energy"}""", """{"type":"dragon","Heads":3}""", """{"type":"energy","Amount":"many"}"""],
            written.SelectTokens("$.Rewards[*].Rewards[*]").Select(json => json.ToString(Formatting.None)));
    }

    /// <summary>
    /// Returns the new pack so that a row can pass it to Grant as the debt to replace. Without
    /// energies it registers an empty pack.
    /// </summary>
    private static PendingRewardsPack Owe(IPendingRewardsKeeper keeper, string episode, params int[] energies) =>
        keeper.Register(energies.Select(amount => new EnergyReward(amount)), Of(episode));

    /// <summary>
    /// With null for owed nothing is replaced, and the grant is registered as a debt of its own.
    /// </summary>
    private static void Grant(IPendingRewardsKeeper keeper, PendingRewardsPack? owed, params int[] energies) =>
        keeper.RegisterOrReplace(owed, energies.Select(amount => new EnergyReward(amount)), Of("3"));

    private static void Arrive(IPendingRewardsKeeper keeper, int energy) => keeper.Remove(new EnergyReward(energy));

    private static RewardsMetadata Of(string episode) => new() { Source = "episode", SubSource = episode };
}
