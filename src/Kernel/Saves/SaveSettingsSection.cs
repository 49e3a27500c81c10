using Keystave.Modules;

namespace Keystave.Saves;

/// <summary>How this build writes its saves and which ones it still reads.</summary>
[InstallWithId("saves")]
public sealed class SaveSettingsSection : IAppSettingsSection
{
    public const string DefaultGroup = "main";

    /// <summary>How every file is written.</summary>
    public SavePipelineSettings? Pipeline { get; set; }

    /// <summary>Further ways in which files may have been written.</summary>
    public SavePipelineSettings[]? AcceptablePipelines { get; set; }

    /// <summary>The version of the save's content that this build writes.</summary>
    public int SaveFormatVersion { get; set; }

    public int MinimumSupportedSaveFormatVersion { get; set; }

    /// <summary>Which components go to a file of their own. What must never be torn apart belongs in one group.</summary>
    public Dictionary<string, string> SaveComponentGroups { get; set; } = [];

    /// <summary>Groups that are always written together with another one.</summary>
    public Dictionary<string, string[]> GroupsDependencies { get; set; } = [];
}

/// <summary>One way to turn a save into bytes.</summary>
/// <param name="Id">Stands in the files written this way: never give it to other stages later.</param>
/// <param name="Stages">Ids of the stages in the order towards the file.</param>
public sealed record SavePipelineSettings(string Id, string[] Stages);
