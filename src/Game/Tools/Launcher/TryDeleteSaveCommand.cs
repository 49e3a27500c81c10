using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Launcher;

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

/// <summary>Starts the game like one that was never played; <see cref="TryDeleteSaveCommand"/> sees to it.</summary>
[Install]
internal sealed class SaveLauncherOptions : LauncherOption<LauncherButtonItem>
{
    protected override LauncherButtonItem CreateItem() => new() { Id = "reset_save", Description = "Reset Save" };
}

[Install]
internal sealed class SaveToolsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ISaveComponentsProcessor>().ImplementedBy<SkipTillEpisodeSaveProcessor>().AsSingleton();
}
