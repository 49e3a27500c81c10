/*
 * Picks the second row of the language list on the developer screen "texts" and expects a button
 * label in the other language after a single step of the loop.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tools.Screens;

namespace Brightloom.Vantra.Tests.Tools;

public class TextsScreenTests
{
    [Fact]
    public void A_language_chosen_from_the_list_is_spoken_at_once()
    {
        using var lobby = new TestLobby();
        GameLoop loop = lobby.Loop;
        DeveloperScreens.Open(loop, "texts");
        loop.Step();
        // Only labels whose grandparent is an action button count, so the same words elsewhere
        // don't satisfy the check.
        Assert.Contains(loop.Scenes.All<Label>(), label => label.Text == "Keep fighting" && label.Parent!.Parent is ActionButton);

        loop.Scenes.First<Choice>()!.Click();
        loop.Step();
        loop.Scenes.All<ListRow>()[1].Click();
        loop.Step();

        Assert.Contains(loop.Scenes.All<Label>(), label => label.Text == "Heimgehen" && label.Parent!.Parent is ActionButton);
    }
}
