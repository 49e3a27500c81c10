using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;

namespace Brightloom.Vantra.Tools.Saves;

/// <summary>Deletes the save and the settings for a developer who asked for it, before anything is read from them.</summary>
public sealed class TryDeleteSaveCommand(ILauncherOptionsHolder options, UserFolder folder, Preferences preferences) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (options.Get<SaveLauncherOptions>() is not { Item.IsPressed: true })
        {
            return;
        }

        preferences.DeleteAll();
        foreach (string file in Directory.EnumerateFiles(folder.Path, "save.*"))
        {
            File.Delete(file);
        }
    }
}
