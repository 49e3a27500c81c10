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
