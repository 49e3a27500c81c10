/*
 * Builds the developers' window around the log that its opener passes in, so lines logged before
 * the opening are there too. Build makes the pages, ties them to tabs in the same order and
 * chooses the first one to show. The console takes the keyboard on opening and after each change
 * of tab.
 */
using System.Numerics;
using Brightloom.Engine.Resources;
using Brightloom.Framework;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Stage;
using Keystave;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>All tools that developers need outside of a fight, one page for each kind. A new one is an element on a page.</summary>
internal sealed class DeveloperTable(Container services, GameLoop loop, Preferences preferences) : Window<DeveloperTable.Options>
{
    /// <summary>So that the tabs stay where they are.</summary>
    private const float PageHeight = 1232;

    private readonly PreferencesStoredValue<int> tab = new(preferences, "local.debug.table", 0);

    protected override Element Build()
    {
        var console = new ConsoleView(services.Resolve<IConsoleExecutor>(), WindowOptions.Log);
        Element[] pages =
        [
            console,
            services.Create<PurseTools>(),
            new SwitchTools(services.Resolve<IFeatureSet>(), loop.Screen, WindowOptions.Log) { Height = PageHeight },
            services.Create<MediationDebugger>(),
        ];
        Array.ForEach(pages, page => page.MinSize = new Vector2(0, PageHeight));
        var tabs = new SectionTabs("Console", "Purse", "Switches", "Adverts");
        tabs.Group.Pages = pages;
        // Fresh errors lead to the console. Otherwise the stored tab is limited to the existing
        // pages: a stored 7 among four pages gives 3.
        tabs.Group.Selected = WindowOptions.Log.HasNews ? 0 : Math.Clamp(tab.Value, 0, pages.Length - 1);
        // Added after the selection above, so a jump to the console for errors doesn't replace the
        // stored tab.
        tabs.Group.Changed += index =>
        {
            tab.Value = index;
            console.TakeKeyboard();
        };
        Opened += console.TakeKeyboard;
        return new WindowPanel("Developers", Close)
        {
            Logic = loop.Scenes.First<StageSetup>() is null ? [] : [new PauseGameWhenActive()],
            Content = [tabs, .. pages],
        };
    }

    protected override void OnBackgroundClick() => Close();

    public sealed record Options(DeveloperLog Log) : IWindowOptions<DeveloperTable>;
}
