namespace Brightloom.Vantra.Meta.Revival;

[Config("revival", typeof(RevivalConfig))]
public interface IRevivalConfig
{
    bool Enabled { get; }

    /// <summary>The hero can't be revived before the player has opened this episode.</summary>
    int EnableFromEpisode { get; }

    /// <summary>Price of a run's first revival.</summary>
    int RevivalStartCostInCoins { get; }

    /// <summary>How much more each further one in the same run costs.</summary>
    int RevivalIncrementCostInCoins { get; }

    /// <summary>Price of any revival for who pays in gems instead.</summary>
    int RevivalCostInGems { get; }
}
