/*
 * Creates the rewards that the annotated config types can produce and checks that each has a
 * processor, an existing picture, texts and sounds. All finds the kinds by their attribute, lets
 * SubtypesOf name the variants of each, creates them through the factory and passes the list
 * through the preprocessors. A new annotated kind is therefore tested without being listed here,
 * unless it needs subtypes of its own.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Views;
using Brightloom.Vantra.Style.Audio;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Tests.Meta.Rewards;

/// <summary>Meets each reward that tables can write, so that none is shipped that nobody can give, see, read or hear.</summary>
public sealed class EveryRewardTests : IDisposable
{
    private readonly TestLobby lobby = new();

    [Fact]
    public void Every_reward_can_be_given_and_has_a_picture_texts_and_sounds()
    {
        var resources = new ResourceFiles(ResourceFiles.FindFolder());
        lobby.Resolve<IExecutor>().LoadPlayer();
        Installed<IRewardProcessor> processors = lobby.Resolve<Installed<IRewardProcessor>>();
        IRewardViewModelProvider looks = lobby.Resolve<IRewardViewModelProvider>();
        IRewardInfoProvider infos = lobby.Resolve<IRewardInfoProvider>();
        ISoundProvider sounds = lobby.Resolve<ISoundProvider>();

        // Assert.All goes through the whole list before it fails, so one run names every reward
        // that lacks something.
        Assert.All(All(), reward =>
        {
            Assert.NotNull(processors.For(reward));
            string picture = $"Art/{looks.GetViewModelFor(reward).Icon}.svg";
            Assert.True(resources.Has(picture), $"{picture} isn't there.");
            RewardInfo info = infos.GetInfoFor(reward)!;
            string texts = Localize.Key(info.LocalizationNameKey) + Localize.Key(info.LocalizationDescriptionKey, info.ExtraParams);
            Assert.False(texts.Contains('['), $"What stands in brackets has no text in Lexicard.csv: {texts}");
            // A reward may do without a sound, so null passes; an id that is given must lead to
            // one.
            Assert.All([reward.Sound.Flight, reward.Sound.Collect], id => Assert.True(id is null || sounds.GetSound(id) is not null, id));
        });
    }

    public void Dispose() => lobby.Dispose();

    /// <summary>A reward of each kind, with all that it can be of; what stands for a later choice, as what comes of it.</summary>
    private List<Reward> All()
    {
        IRewardConfigFactory factory = lobby.Resolve<IRewardConfigFactory>();
        // The amount is 3 throughout. A kind or subtype for which the factory returns null breaks
        // the test here, before anything is checked.
        List<Reward> rewards =
        [
            .. Types.AnnotatedWith<RewardConfigAttribute>().WithParent(typeof(RewardConfig))
                .SelectMany(kind => SubtypesOf(kind.Attribute.Id).Select(subtype => factory.Create(kind.Attribute.Id, subtype, "3")!.CreateReward())),
        ];
        // Works on the list in place, each preprocessor on what the one before has left, so the
        // checks see the rewards as they are after all of them.
        foreach (IRewardsPreprocessor preprocessor in lobby.Resolve<IReadOnlyList<IRewardsPreprocessor>>())
        {
            preprocessor.Preprocess(rewards);
        }

        return rewards;
    }

    /// <summary>
    /// Takes the id from the config's attribute. A kind that isn't named still yields one subtype,
    /// an empty one; with an empty list SelectMany would drop the kind and the test would pass
    /// without it. A kind that needs a real subtype has to be added here. Equipment gets a pattern
    /// besides the registered ids, to cover a reward whose item is chosen later.
    /// </summary>
    private IEnumerable<string> SubtypesOf(string kind) => kind switch
    {
        "Currency" => Types.AnnotatedWith<InstallAttribute>().WithParent(typeof(ICurrencyType))
            .TypesOnly().CreateInstances<ICurrencyType>().Select(currency => currency.Name),
        "Equipment" => lobby.Resolve<IEquipmentRegistry>().GetEquipmentIdsByPattern("*.*.*").Append("norm.*.*"),
        "Designs" => Enum.GetNames<EquipmentType>(),
        "MissionPoints" => Enum.GetNames<MissionType>(),
        "VaultColumn" => ["Cheap", "Expensive"],
        _ => [""],
    };
}
