using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>All episodes in the order of the story.</summary>
[Config("stages_progression", typeof(StagesProgressionConfig))]
public interface IStagesProgressionConfig
{
    int TotalStages { get; }

    IReadOnlyList<IEpisodeInfo> AllStages();

    /// <summary>Past the end of the list there is one that is coming soon.</summary>
    IEpisodeInfo GetStageByNumber(int number);

    /// <summary>0 if it isn't listed.</summary>
    int GetStageNumber(string id);
}

/// <summary>One episode of the story.</summary>
public interface IEpisodeInfo
{
    /// <summary>Counted from 1.</summary>
    int Number { get; }

    /// <summary>The name of its level, and the key of its own name among the texts.</summary>
    string Id { get; }

    /// <summary>It stands for all that come after the last one and can't be played.</summary>
    bool IsComingSoon { get; }
}

/// <inheritdoc cref="IEpisodeInfo"/>
public sealed record EpisodeInfo(int Number, string Id, bool IsComingSoon = false) : IEpisodeInfo
{
    public static EpisodeInfo ComingSoon(int number) => new(number, "episode.comingsoon", true);
}

/// <summary>Every service bound to this may put an episode of its own in the place of a listed one.</summary>
public interface IAdditionalEpisodeProvider
{
    bool CanProvide(int number);

    IEpisodeInfo GetEpisode(int number);
}

public sealed class StagesProgressionConfig : ConfigFile, IStagesProgressionConfig
{
    [JsonProperty(Required = Required.Always)]
    public List<string> Stages { get; set; } = [];

    [JsonIgnore]
    public int TotalStages => Stages.Count;

    [Inject]
    private IReadOnlyList<IAdditionalEpisodeProvider> AdditionalEpisodes { get; set; } = [];

    public IReadOnlyList<IEpisodeInfo> AllStages() => [.. Stages.Select((id, index) => new EpisodeInfo(index + 1, id))];

    public IEpisodeInfo GetStageByNumber(int number) =>
        AdditionalEpisodes.FirstOrDefault(provider => provider.CanProvide(number))?.GetEpisode(number)
        ?? (number > TotalStages ? EpisodeInfo.ComingSoon(number) : new EpisodeInfo(number, Stages[number - 1]));

    public int GetStageNumber(string id) => Stages.IndexOf(id) + 1;
}
