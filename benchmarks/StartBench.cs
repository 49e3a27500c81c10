using Brightloom.Bench.Harness;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Tutorial;
using Keystave.Scenes;

namespace Brightloom.Bench;

/// <summary>How long a player waits for the lobby: the program from its start on, all but the window, against one that only begins and ends.</summary>
internal static class StartBench
{
    public static void Run(BenchTable table)
    {
        UserFolder folder = UserFolder.Temporary();
        table.Compare("a start into the lobby against an empty program", () => AnotherProcess.Run("start", folder.Path), () => AnotherProcess.Run("start", ""), goal: 12, repeats: 9);
    }

    /// <summary>What the program started again does: plays until the lobby is there, if it's given the player's folder.</summary>
    public static void Play(string folder)
    {
        if (folder == "")
        {
            return;
        }

        // The game tells all that happens in it.
        Console.SetError(TextWriter.Null);
        var loop = new GameLoop(Platform.Headless() with { Folder = new UserFolder(folder) });
        loop.UseThisThread();
        using var services = new SceneContexts(loop.Scenes);
        loop.Scenes.Survivors.Add(TutorialsLauncherOption.Off());
        GameStart.Play(loop);
        while (loop.Scenes.Find(SceneNames.Lobby) is null)
        {
            loop.Step();
        }

        loop.App.Close();
    }
}
