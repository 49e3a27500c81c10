using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Deletes the save and the settings for a developer who asked for it, before anything is read from them.</summary>
internal sealed class TryDeleteSaveCommand(ILauncherOptionsHolder options, ILocalSaveResetter save) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (options.Get<SaveLauncherOptions>() is { Item.IsPressed: true })
        {
            save.Delete();
        }
    }
}

/// <summary>Makes this device forget its player.</summary>
internal interface ILocalSaveResetter
{
    /// <summary>Ends the game; the next start is the first.</summary>
    void Reset();

    /// <summary>Only while nothing is loaded and nothing can be saved.</summary>
    void Delete();
}

/// <inheritdoc cref="ILocalSaveResetter"/>
internal sealed class LocalSaveResetter(ISaveContext saves, AppLife app, UserFolder folder, Preferences preferences) : ILocalSaveResetter
{
    public void Reset()
    {
        saves.Block(SaveBlockingContext.WithId("reset"));

        // After all others who hear that the game ends: they may still write what had been asked for.
        app.Closing += Delete;
        app.Close();
    }

    public void Delete()
    {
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
    public override void Install(IServicesRegistry services)
    {
        services.Add<ISaveComponentsProcessor>().ImplementedBy<SkipTillEpisodeSaveProcessor>().AsSingleton();
        services.Add<ILocalSaveResetter>().ImplementedBy<LocalSaveResetter>().AsSingleton();
    }
}
