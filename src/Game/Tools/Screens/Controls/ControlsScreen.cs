/*
 * Puts the pages of controls into one canvas, with a bar of tabs that switches between them. All
 * pages are built up front and handed to the tab group, which shows the selected one.
 */
namespace Brightloom.Vantra.Tools.Screens.Controls;

/// <summary>Every control of the game's interface in all its states, as pages of a small lobby.</summary>
internal static class ControlsScreen
{
    public static void Build(Scene scene, GameLoop loop, int page)
    {
        // The order has to match the tabs below, as both are addressed by the same index. The hint
        // page comes sixth and has no tab, so it is opened by passing 5 as the page.
        Element[] pages = [ButtonsPage.Build(), ItemsPage.Build(), ListPage.Build(), SettingsPage.Build(), WindowPage.Build(), HintPage.Build()];
        var tabs = new BottomTabs(
            ("Icons/GestureTap", "Buttons"),
            ("Ui/chest", "Items"),
            ("Icons/FormatListBulleted", "List"),
            ("Icons/Cog", "Settings"),
            ("Icons/WindowMaximize", "Window"));
        tabs.Tabs[1].Badge.Active = true;
        tabs.Group.Pages = pages;
        tabs.Group.Selected = page;
        // Added after the first selection, so that page appears without popping in.
        tabs.Group.Changed += chosen => pages[chosen].PopIn();
        scene.Attach(new Canvas(loop.Ui)).Attach(new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                new Backdrop(),
                new Element
                {
                    Width = Length.Fill,
                    Height = Length.Fill,
                    Margin = new Edges(0, 0, 0, BottomTabs.Tall - 20),
                    Content = pages,
                },
                tabs,
            ],
        });
    }
}
