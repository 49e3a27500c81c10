using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>First the player sees each chest being opened, then all that came together. Only for who asks for it by name.</summary>
public abstract class TypedChestRewardsPresenter(IWindowBuilder windows, IRewardsAnimator animator, SceneHost scenes, Screen screen)
    : FullScreenRewardsPresenter(windows, animator, scenes, screen)
{
    /// <summary>The usual show takes everything else before.</summary>
    public override Priority Priority => Priority.Low;

    /// <summary>Of the chest: shut, ajar and open.</summary>
    /// <param name="box">What the rewards have as their sub-source.</param>
    protected abstract string PictureOf(string box);

    protected override async Task Process(
        IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback, RewardGivingType rewardGivingType, IRewardsMetadata metadata)
    {
        await Windows.Open(new ChestUnboxingWindow.Options(rewards, PictureOf(metadata.SubSource!))).WaitForClosing();
        await base.Process(rewards, rewardProcessingCallback, RewardGivingType.FullScreen, metadata);
    }
}

/// <summary>Opens what was bought in the shop.</summary>
internal sealed class ChestRewardsPresenter(IWindowBuilder windows, IRewardsAnimator animator, SceneHost scenes, Screen screen)
    : TypedChestRewardsPresenter(windows, animator, scenes, screen)
{
    private const string ShopPrefix = "shop_";

    /// <summary>What the rewards of a chest have as their sub-source: it says which one is to be seen.</summary>
    public static string BoxOf(ShopChest chest) => ShopPrefix + chest.Id;

    protected override string PictureOf(string box) => "Shop/" + box[ShopPrefix.Length..];
}

[Install]
internal sealed class ChestsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IChestEquipGenerator>().ImplementedBy<ChestEquipGenerator>().AsSingleton();
        services.Add<IRewardsPresenter>().ImplementedBy<ChestRewardsPresenter>().AsSingleton();
    }
}
