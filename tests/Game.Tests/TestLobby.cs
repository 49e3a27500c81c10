using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Tests;

/// <summary>The whole game with all its services, in an empty scene that windows can open in.</summary>
internal sealed class TestLobby : TestGame
{
    public TestLobby(Platform? platform = null)
        : base(platform, loop => Assert.True(GameStart.Begin(loop)))
    {
        Localize.InitTexts(Resolve<ILocalizationLoader>().LoadCurrent());
        Loop.Scenes.Register("Test lobby", scene => scene.Add(Theme.Windows(Loop.Ui)));
        Scene = Loop.Scenes.Load("Test lobby");
        Loop.Step();
    }

    public Scene Scene { get; }

    /// <summary>Clicks the button with these words.</summary>
    public void Click(string text) => Assert.Single(Loop.Scenes.All<ActionButton>(), button => button.Label?.Text == text).Click();
}
