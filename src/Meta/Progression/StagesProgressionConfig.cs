using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Progression;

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
