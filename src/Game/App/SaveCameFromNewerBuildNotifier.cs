using Brightloom.Framework.ForceUpdate;
using Keystave.Saves;

namespace Brightloom.Vantra.App;

/// <summary>Leads the player to the new version; the launch doesn't go on behind the window.</summary>
internal sealed class SaveCameFromNewerBuildNotifier(UpdateNotice notice) : ISaveCameFromNewerVersionProcessor
{
    public void OnSaveCameFromNewerBuild() => notice.Show("info.saveNewer");
}
