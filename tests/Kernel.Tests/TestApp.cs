/*
 * Runs the kernel without the game: it builds a GameLoop, headless unless a platform is given, and
 * fills it with the services of the kernel's and the tests' own assemblies. Start comes first,
 * because Resolve asks the newest scene context, and there is none before a scene has been loaded.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Keystave.Modules;
using Keystave.Scenes;

namespace Keystave.Tests;

/// <summary>An application of the kernel's and this assembly's modules, started the way the game is: by loading its scene.</summary>
internal sealed class TestApp
{
    /// <summary>
    /// Saves are written compressed, but uncompressed JSON is accepted too, which lets tests put
    /// plain text in the folder. Format 1 is still converted to 2.
    /// </summary>
    private const string Settings = """
        {
          "other": 1,
          "configuration": { "TimeoutSeconds": 2 },
          "main": { "SPEED": 7, "colour": "red" },
          "Main": { "speed": 9 },
          "saves": {
            "Pipeline": { "Id": "json.gzip", "Stages": ["serialize.jobject", "convert.jobject.bytes", "compress.gzip"] },
            "AcceptablePipelines": [{ "Id": "headless", "Stages": ["serialize.jobject", "convert.jobject.bytes"] }],
            "SaveFormatVersion": 2,
            "MinimumSupportedSaveFormatVersion": 1
          }
        }
        """;

    public TestApp(Platform? platform = null)
    {
        Loop = new GameLoop(platform ?? Platform.Headless());
        Contexts = new SceneContexts(Loop.Scenes);
    }

    public GameLoop Loop { get; }

    public SceneContexts Contexts { get; }

    public TestApp Start(params string[] modulesToExclude)
    {
        Loop.Scenes.Register("App Environment", scene => scene.Add(new AppContextInstaller(
            Loop, new AppSettingsFactory(_ => Settings), [typeof(Startup).Assembly, GetType().Assembly], modulesToExclude)));
        Loop.Scenes.Load("App Environment");
        return this;
    }

    public Scene Load(string name, Action<Scene> build)
    {
        Loop.Scenes.Register(name, build);
        return Loop.Scenes.Load(name);
    }

    public T Resolve<T>() => (T)Contexts.Newest!.Resolve(typeof(T));
}
