/*
 * Follows a grant from the rewarder through replacement, debt, show and payment, with the
 * container wired by hand. The test class itself is the processor that receives energies and the
 * scheduler that is asked for saves, so its lists record what was given and what listeners heard.
 * Stage holds rewards back until a test calls Arrive, which makes the time between being owed and
 * being given visible. The keeper is shared by the rewarder, the pay-out and the Owed property.
 * xUnit creates a new instance for each test, so none of this state carries over.
 */
using Brightloom.Framework.Tests.Analytics;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

/// <summary>Rewards are energies. Two of them make trouble: 13 when it is given, 14 when others hear of it.</summary>
public sealed class RewarderTests : TypedRewardProcessor<EnergyReward>, ISaveScheduler
{
    private readonly List<int> given = [];
    private readonly List<int> heard = [];
    private readonly Stage stage = new();
    private readonly PendingRewardsKeeper keeper;
    private readonly Rewarder rewarder;

    /// <summary>
    /// The keeper is created and bound before the rewarder, so both the rewarder and the tests work
    /// on the same debts.
    /// </summary>
    public RewarderTests()
    {
        var services = new Container("rewards");
        // Registers a finished object under the static type T, which is why the calls name the
        // interface wherever the argument's own type is a different one.
        void Bind<T>(T service)
            where T : class => services.Bind(new ServiceDescriptor([typeof(T)]) { ImplementationObject = service });

        Bind<ISaveScheduler>(this);
        Bind(new Installed<IRewardProcessor>(new Instances<InstallAttribute, IRewardProcessor>(this)));
        Bind<IRewardsPreprocessor>(new RewardsReplacingPreprocessor(new Installed<IRewardReplacer>(new Instances<InstallAttribute, IRewardReplacer>(new Halves()))));
        Bind<IRewardsPresenter>(new DefaultRewardsPresenter());
        Bind<IRewardsPresenter>(stage);
        keeper = services.Create<PendingRewardsKeeper>();
        Bind<IPendingRewardsKeeper>(keeper);
        rewarder = services.Create<Rewarder>();
        // This handler is subscribed before the one that records. An ordinary event call would
        // stop at its exception and 14 would never be heard, so the tests can tell whether the
        // rewarder shields listeners from each other.
        rewarder.RewardProcessed += (reward, _, _) => _ = reward is EnergyReward { Amount: 14 } ? throw new InvalidOperationException("14") : 0;
        rewarder.RewardProcessed += (reward, _, _) => heard.Add(((EnergyReward)reward).Amount);
    }

    /// <summary>
    /// Reads the debts as they would be saved, flattened over all packs. Their order is the
    /// keeper's, so a test that does not care about it sorts first.
    /// </summary>
    private IEnumerable<int> Owed => ((PendingRewardsSaveData)((ISaveable)keeper).Serialize()).Rewards
        .SelectMany(pack => pack.Rewards).Select(config => ((EnergyRewardConfig)config).Amount);

    [Fact]
    public void A_silent_grant_is_over_at_once()
    {
        // The two equal fives check that rewards are not merged or mistaken for one another.
        IRewardGivingHandle grant = Give(RewardGivingOptions.Silent, 5, 6, 5);

        Assert.Equal([5, 6, 5], given);
        Assert.Equal([5, 6, 5], heard);
        Assert.True(grant.WhenRewardsPresented().IsCompletedSuccessfully && grant.WhenRewardsGiven().IsCompletedSuccessfully);
        Assert.Empty(Owed);
    }

    [Fact]
    public void A_reward_that_makes_trouble_harms_no_other_and_stays_owed_if_it_was_not_given()
    {
        // 13 fails before it is recorded, so it is neither given nor heard and remains owed. 14
        // fails only in a listener, after it was given, so it is owed no more.
        IRewardGivingHandle grant = Give(RewardGivingOptions.Silent, 13, 14, 5);

        Assert.Equal([14, 5], given);
        Assert.Equal([14, 5], heard);
        Assert.Equal([13], Owed);
        Assert.True(grant.WhenRewardsPresented().IsCompletedSuccessfully);
        // The show ended normally, but because 13 was not given the second task is cancelled, not
        // completed.
        Assert.True(grant.WhenRewardsGiven().IsCanceled);
    }

    [Fact]
    public void A_reward_is_given_when_it_arrives_and_only_once()
    {
        IRewardGivingHandle grant = Give(RewardGivingOptions.WithCustomPresenter<Stage>(), 5, 6);
        Assert.Empty(given);
        Assert.Equal([5, 6], Owed);

        stage.Shows[0].Arrive(new EnergyReward(5));
        // The same reward reported again must not be given again, since only one 5 was granted.
        stage.Shows[0].Arrive(new EnergyReward(5));
        Assert.Equal([5], given);
        Assert.False(grant.WhenRewardsGiven().IsCompleted);

        // The last arrival completes the grant although the show's own task has not ended.
        stage.Shows[0].Arrive(new EnergyReward(6));
        Assert.Equal([5, 6], given);
        Assert.True(grant.WhenRewardsGiven().IsCompleted);
    }

    [Fact]
    public void Others_show_what_the_wanted_presenter_does_not()
    {
        // No presenter is of type string. Stage passes the request to its base class because the
        // type is Custom, yet 5 is given without any Arrive, so the default presenter has taken
        // it.
        Give(new RewardGivingOptions(RewardGivingType.Custom, typeof(string)), 5);

        Assert.Equal([5], given);
    }

    [Fact]
    public void The_outcome_of_a_choice_takes_its_place()
    {
        // 100 is replaced before anything is given, and 60 and 40 stand between 5 and 6, where it
        // stood.
        Assert.Equal(
            [new EnergyReward(5), new EnergyReward(60), new EnergyReward(40), new EnergyReward(6)],
            Give(RewardGivingOptions.Silent, 5, 100, 6).GivenRewards);
    }

    [Fact]
    public void A_show_that_fails_keeps_no_other_debt_from_being_paid()
    {
        stage.IsOpen = true;
        Task payOut = PayOut(5, 6);

        // If the game ended now, nothing would be lost.
        Assert.Equal([5, 6], Owed.Order());
        // The first show ends with an error before its reward has arrived. The pay-out as a whole
        // must still succeed, 6 must be paid, and 5 must stay owed for another time.
        stage.Shows[0].End.SetException(new InvalidOperationException("The curtain is stuck."));
        stage.Shows[1].Arrive(new EnergyReward(6));
        stage.Shows[1].End.SetResult();

        Assert.True(payOut.IsCompletedSuccessfully);
        Assert.Equal([6], given);
        Assert.Equal([5], Owed);
    }

    [Fact]
    public void Coming_back_to_the_lobby_during_a_pay_out_pays_nothing_twice()
    {
        stage.IsOpen = true;
        Task first = PayOut(5, 6);
        // Nothing new is registered here; the pay-out merely starts again before the first has
        // ended. Paying twice would open four shows instead of two.
        Task second = PayOut();

        stage.Shows.ForEach(show => show.End.SetResult());

        Assert.True(first.IsCompletedSuccessfully && second.IsCompletedSuccessfully);
        Assert.Equal(2, stage.Shows.Count);
    }

    void ISaveScheduler.RequestSave(string saveGroup)
    {
    }

    /// <summary>
    /// Completes at once, so code that waits for a save goes on without delay and the tests stay
    /// synchronous.
    /// </summary>
    Task ISaveScheduler.WhenSaved(string saveGroup) => Task.CompletedTask;

    void ISaveScheduler.ForceSave()
    {
    }

    /// <summary>
    /// The argument is evaluated before Add is called, so 13 throws without entering the list.
    /// </summary>
    protected override void ProcessInternal(EnergyReward reward, RewardGivingType givingType) =>
        given.Add(reward.Amount == 13 ? throw new InvalidOperationException("13") : reward.Amount);

    private IRewardGivingHandle Give(RewardGivingOptions options, params int[] energies) =>
        rewarder.GiveRewards(energies.Select(amount => new EnergyReward(amount)), options, new RewardsMetadata { Source = "test" });

    /// <summary>The player enters the lobby and is still owed these.</summary>
    private Task PayOut(params int[] energies)
    {
        // One call for each energy makes each a debt with a pack and a show of its own.
        foreach (int energy in energies)
        {
            rewarder.RegisterPendingRewards([new EnergyReward(energy)], new RewardsMetadata { Source = "test" });
        }

        // A new triggerable is used each time and shares only the keeper and the rewarder with the
        // previous one. Whatever prevents a double pay-out cannot rest on its instance fields.
        return new GivePendingRewardsTriggerable(keeper, rewarder).Process(null!, 1);
    }

    /// <summary>Shows rewards until the test says that they arrive and that the show is over.</summary>
    private sealed class Stage : RewardsPresenter
    {
        public bool IsOpen { get; set; }

        public List<(Action<Reward> Arrive, TaskCompletionSource End)> Shows { get; } = [];

        /// <summary>
        /// High lets an open stage take the rewards before the default presenter does.
        /// </summary>
        public override Priority Priority => Priority.High;

        /// <summary>
        /// The result lists the rewards this presenter has dealt with. An empty list leaves them to
        /// another, which is how silent grants pass a closed stage.
        /// </summary>
        public override Task<IReadOnlyList<Reward>> TryProcess(RewardsPresenterArgs args) =>
            IsOpen || args.GivingType == RewardGivingType.Custom ? base.TryProcess(args) : Task.FromResult<IReadOnlyList<Reward>>([]);

        protected override IEnumerable<Reward> GetRewardsToProcess(IReadOnlyList<Reward> rewards) => rewards;

        protected override Task Process(
            IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback, RewardGivingType rewardGivingType, IRewardsMetadata metadata)
        {
            // The returned task stays pending until the test settles End, with a result or an
            // exception. The callback is kept so that arrivals can be reported independently of
            // that.
            Shows.Add((rewardProcessingCallback, new TaskCompletionSource()));
            return Shows[^1].End.Task;
        }
    }

    /// <summary>100 stands for 60 and 40.</summary>
    private sealed class Halves : TypedRewardReplacer<EnergyReward>
    {
        /// <summary>
        /// Neither 60 nor 40 satisfies this condition, so a replacement cannot be replaced in turn.
        /// </summary>
        protected override bool CanReplaceInternal(EnergyReward reward) => reward.Amount == 100;

        protected override IEnumerable<Reward> ReplaceInternal(EnergyReward reward) => [new EnergyReward(60), new EnergyReward(40)];
    }
}
