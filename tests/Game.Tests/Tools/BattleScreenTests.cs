using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.Tools;

public class BattleScreenTests
{
    [Fact]
    public void Keys_take_improve_evolve_and_remove_skills()
    {
        var loop = new GameLoop(Platform.Headless());
        using var services = new SceneContexts(loop.Scenes);
        GameStart.Begin(loop);
        DeveloperScreens.Open(loop, "battle");
        loop.Step();

        Assert.True(Press(Key.F1) && Says("Pistol 1"));
        Assert.True(Press(Key.F2, times: 4) && Says("Pistol 5"));
        Assert.True(Press(Key.F2) && Says("PistolEvo 1"));
        Assert.True(Press(Key.Tab) && Says("Boomerang 1"));
        Assert.True(Press(Key.F3) && Says("IncreaseAttack 1"));
        Assert.True(Press(Key.Delete, times: 2) && Says("PistolEvo 1"));

        bool Says(string skill) => loop.Scenes.All<Label>().Any(label => label.Text == skill);

        bool Press(Key key, int times = 1)
        {
            for (int i = 0; i < times; i++)
            {
                loop.Input.KeyDown(key);
                loop.Step();
                loop.Input.KeyUp(key);
                loop.Step();
            }

            return true;
        }
    }
}
