using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Meta.Rewards.Presentation;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>First the player sees each chest being opened, then all that came together.</summary>
internal sealed class ChestRewardsPresenter(IWindowBuilder windows, IRewardsAnimator animator, SceneHost scenes, Screen screen)
    : FullScreenRewardsPresenter(windows, animator, scenes, screen)
{
    private const string ShopPrefix = "shop_";

    /// <summary>Only for who asks for it by name: the usual show takes everything else before.</summary>
    public override Priority Priority => Priority.Low;

    /// <summary>What the rewards of a chest have as their sub-source: it says which one is to be seen.</summary>
    public static string BoxOf(ShopChest chest) => ShopPrefix + chest.Id;

    protected override async Task Process(
        IReadOnlyList<Reward> rewards, Action<Reward> rewardProcessingCallback, RewardGivingType rewardGivingType, IRewardsMetadata metadata)
    {
        string picture = "Shop/" + metadata.SubSource![ShopPrefix.Length..];
        await Windows.Open(new ChestUnboxingWindow.Options(rewards, picture)).WaitForClosing();
        await base.Process(rewards, rewardProcessingCallback, RewardGivingType.FullScreen, metadata);
    }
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
