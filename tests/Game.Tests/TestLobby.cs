using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Look;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests;

/// <summary>
/// The whole game with all its services, in an empty scene that windows can open in. Make it inside the test, as
/// <see cref="TestGame"/>.
/// </summary>
internal sealed class TestLobby
{
    private readonly SceneContexts services;

    public TestLobby(Platform? platform = null)
    {
        Loop = new GameLoop(platform ?? Platform.Headless());

        // Not the test runner's: it would wait for ever for what comes back after the last step.
        SynchronizationContext.SetSynchronizationContext(null);
        Loop.UseThisThread();

        services = new SceneContexts(Loop.Scenes);
        Assert.True(GameStart.Begin(Loop));
        Localize.InitTexts(Resolve<ILocalizationLoader>().LoadCurrent());
        Loop.Scenes.Register("Test lobby", scene => scene.Add(Style.Windows(Loop.Ui)));
        Scene = Loop.Scenes.Load("Test lobby");
        Loop.Step();
    }

    public GameLoop Loop { get; }

    public Scene Scene { get; }

    public T Resolve<T>() => (T)services.Newest!.Resolve(typeof(T));

    public void Play(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            Loop.Step();
        }
    }

    /// <summary>Clicks the button with these words.</summary>
    public void Click(string text) => Assert.Single(Loop.Scenes.All<ActionButton>(), button => button.Label?.Text == text).Click();
}
