namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Reads the reward lists of tables.</summary>
public static class RewardConfigFactoryExtensions
{
    /// <summary>Each three cells are type, subtype and amount. Unknown types and cells left over at the end are skipped.</summary>
    public static IEnumerable<RewardConfig> GetFromArgsList(this IRewardConfigFactory factory, IReadOnlyList<string> args)
    {
        for (int i = 0; i + 2 < args.Count; i += 3)
        {
            if (factory.Create(args[i], args[i + 1], args[i + 2]) is { } config)
            {
                yield return config;
            }
        }
    }
}
