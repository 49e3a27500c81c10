using Keystave.Modules;
using Keystave.Settings;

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
