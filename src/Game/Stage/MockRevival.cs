using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Meta.Progression;
using Keystave;
using Keystave.Scenes;

namespace Brightloom.Vantra.Stage;

/// <summary>Where a night is played without the game around it, who falls stays down, and nothing that the player owns is touched.</summary>
internal sealed class MockRevival : IRevival
{
    public int Coins => 99;

    public void SetAdditionalAttempts(int attempts)
    {
    }

    public bool IsAvailable(int tryNumber) => false;

    public int GetRevivalCoinPrice(int tryNumber) => 0;

    public int GetRevivalGemsPrice(int tryNumber) => 0;

    public bool HasEnoughCoinsToRevive(int tryNumber) => true;

    public bool HasEnoughGemsToRevive(int tryNumber) => true;

    public Task<bool> TryRevive(int tryNumber, int episodeTry) => Task.FromResult(true);

    public Task<bool> TryReviveGems(int episodeTry) => Task.FromResult(true);

    public Task<bool> TryReviveAd(int episodeTry) => Task.FromResult(true);
}

/// <summary>Takes the place of the lobby's services in a night of developers or of a simulation.</summary>
[Install]
internal sealed class StageRunnerSceneInstaller(IEnvironmentChecker environment) : SceneContextInstaller
{
    public override string SceneName => "Stage";

    public override void Install(IServicesRegistry services)
    {
        if (!environment.IsCurrentEnvironment<FullAppEnvironment>())
        {
            services.Add<IRevival>().ImplementedBy<MockRevival>().AsSingleton();
            services.Add<IRevivalConfig>().ImplementedByInstance(new RevivalConfig { Enabled = true });
        }
    }
}
