using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Makes this device forget its player.</summary>
internal interface ILocalSaveResetter
{
    /// <summary>Ends the game; the next start is the first.</summary>
    void Reset();
}

/// <inheritdoc cref="ILocalSaveResetter"/>
internal sealed class LocalSaveResetter(ISaveContext saves, AppLife app, UserFolder folder, Preferences preferences) : ILocalSaveResetter
{
    /// <summary>Only while nothing is loaded and nothing can be saved.</summary>
    public static void Delete(UserFolder folder, Preferences preferences)
    {
        preferences.DeleteAll();
        foreach (string file in folder.Find("save.*"))
        {
            File.Delete(file);
        }
    }

    public void Reset()
    {
        saves.Block(SaveBlockingContext.WithId("reset"));

        // After all others who hear that the game ends: they may still write what had been asked for.
        app.Closing += () => Delete(folder, preferences);
        app.Close();
    }
}

/// <summary>Starts the game like one that was never played.</summary>
[Install]
internal sealed class SaveLauncherOptions : LauncherOption<LauncherButtonItem>
{
    public override void BeforeServices(GameLoop loop)
    {
        if (Item.IsPressed)
        {
            LocalSaveResetter.Delete(loop.Platform.Folder, loop.Preferences);
        }
    }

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
