/*
 * Works the developers' battle screen by keys alone, and reads each result from the labels that it
 * shows.
 */
using Brightloom.Engine.Input;
using Brightloom.Vantra.Tools.Screens;

namespace Brightloom.Vantra.Tests.Tools;

public class BattleScreenTests
{
    [Fact]
    public void Keys_take_improve_evolve_and_remove_skills()
    {
        using var lobby = new TestLobby();
        DeveloperScreens.Open(lobby.Loop, "battle");
        lobby.Loop.Step();

        Assert.True(Press(Key.F1) && lobby.Shows("Pistol 1"));
        Assert.True(Press(Key.F2, times: 4) && lobby.Shows("Pistol 5"));
        // Four presses took the pistol from level 1 to 5; the next one evolves it.
        Assert.True(Press(Key.F2) && lobby.Shows("PistolEvo 1"));
        Assert.True(Press(Key.Tab) && lobby.Shows("Boomerang 1"));
        Assert.True(Press(Key.F3) && lobby.Shows("IncreaseAttack 1"));
        Assert.True(Press(Key.Delete, times: 2) && lobby.Shows("PistolEvo 1"));

        // Returns true so that && can press first and look for the label afterwards.
        bool Press(Key key, int times = 1)
        {
            for (int i = 0; i < times; i++)
            {
                lobby.Press(key);
            }

            return true;
        }
    }
}
