using Keystave;
using Keystave.Modules;

namespace Brightloom.Framework.Utils.Store;

/// <summary>The section "store" of the build's settings.</summary>
[InstallWithId("store")]
public sealed class StorePageSettings : IAppSettingsSection
{
    /// <summary>Address of the store's page, without a query.</summary>
    public string Page { get; set; } = "";

    /// <summary>The name by which the store knows the game.</summary>
    public string AppId { get; set; } = "";
}
