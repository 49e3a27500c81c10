namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Is told the summons of an episode before its battle begins.</summary>
public interface ISummonOverridesRegistry
{
    /// <param name="summoners">By their ids, for each the entries of later waves first. They take the place of all before.</param>
    void Register(OrderedDictionary<string, SummonerOverrides[]> summoners);
}
