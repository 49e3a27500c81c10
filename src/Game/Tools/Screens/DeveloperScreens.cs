/*
 * Maps names to functions that fill a scene, and opens one of them on request. Open registers the
 * chosen scene with the loop and loads it; when the scene is built, it gets the screen starter and
 * the window theme first and then its own content. Most entries go through Page, which puts one
 * component as logic into a full-size element with a backdrop. Entries that need the loop or a
 * running battle get the scene and the loop themselves. PlayStage takes the same path with a
 * starter page that begins a stage right away.
 */
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tools.Screens.Battle;
using Brightloom.Vantra.Tools.Screens.Controls;
using Brightloom.Vantra.Tools.Screens.Starter;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>
/// Single screens with sample data, opened by "./play --screen NAME". A new window or effect starts its life as one of
/// them: write a component that fills a page, or a function that fills the scene, and add its line here.
/// </summary>
public static class DeveloperScreens
{
    /// <summary>
    /// The values are functions, so listing the names builds no screen. Page takes a factory and
    /// not a finished component, because a component belongs to one scene: each build calls the
    /// factory again and gets a fresh one. Variants of a screen differ only in the arguments or in
    /// the action that the page runs once it is ready, such as 252 or 371 seconds for a lost run.
    /// Adding a key twice here throws when the class is first used, and then no screen opens, so
    /// every name must be unique.
    /// </summary>
    private static readonly SortedDictionary<string, Action<Scene, GameLoop>> All = new()
    {
        ["balance"] = Page(() => new Balance.BalancePage()),
        ["battle"] = BattleScreen.Build,
        ["boss"] = BossScreen.Build,
        ["chests"] = Page(() => new EndsPage(page => page.Open<ProgressionChestsWindow>())),
        ["controls"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 0),
        ["controls-hint"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 5),
        ["controls-items"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 1),
        ["controls-list"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 2),
        ["controls-settings"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 3),
        ["controls-window"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 4),
        ["end-lost"] = Page(() => new EndsPage(page => page.Lose(seconds: 252))),
        ["end-offer"] = Page(() => new EndsPage(page => page.Offer())),
        ["end-record"] = Page(() => new EndsPage(page => page.Lose(seconds: 371))),
        ["end-won"] = Page(() => new EndsPage(page => page.Win())),
        ["energy"] = Page(() => new EnergyDebugPanel()),
        ["experience"] = Page(() => new ExperienceDebugPanel()),
        ["gear"] = (scene, loop) => scene.Add(new GearScreen(loop)),
        ["gifts"] = Page(() => new GiftsPage(page => page.ShowWeek())),
        ["gifts-newcomer"] = Page(() => new GiftsPage(page => page.ShowNewcomer())),
        ["intro"] = (scene, _) => scene.Add(new IntroRepeater()),
        ["level"] = (scene, loop) => scene.Add(new LevelScreen(loop)),
        ["loom"] = Page(() => new LoomPage()),
        ["missions"] = (scene, loop) => scene.Add(new MissionsPage(loop, nights: 0)),
        ["missions-claimed"] = (scene, loop) => scene.Add(new MissionsPage(loop, nights: 3, claimed: true)),
        ["missions-half"] = (scene, loop) => scene.Add(new MissionsPage(loop, nights: 2)),
        ["missions-week"] = (scene, loop) => scene.Add(new MissionsPage(loop, nights: 1, isFirstWeek: true)),
        ["motion"] = MotionScreen.Build,
        ["nights"] = Page(() => new EndsPage(page => page.Open<ChapterPlaceWindow>())),
        ["nights-new"] = Page(() => new EndsPage(page => page.Open<UnlockNewEpisodeWindow>())),
        ["posters"] = Page(() => new PostersPage()),
        ["revival"] = Page(() => new RevivalCoinDebugPanel()),
        ["rewards"] = Page(() => new RewardsPage()),
        ["rewards-window"] = Page(() => new RewardsPage(page => page.ShowWindow())),
        ["shop"] = (scene, loop) => scene.Add(new ShopPage(loop)),
        ["sounds"] = Page(() => new SoundsPage()),
        ["skills"] = Page(() => new SkillsPage()),
        ["skills-offer"] = (scene, loop) =>
        {
            // The battle is built first, since the offers are laid over a scene that is already
            // filled.
            BattleScreen.Build(scene, loop);
            scene.Add(new SampleOffers());
        },
        [SceneNames.Starter] = Page(() => new StarterPage()),
        ["texts"] = Page(() => new TextsPage()),
        ["time"] = Page(() => new TimePage()),
        ["trials"] = Page(() => new TrialsPage(nights: 3)),
        ["trials-chest"] = Page(() => TrialsPage.Chest(difficulty: 0)),
        ["trials-chest-2"] = Page(() => TrialsPage.Chest(difficulty: 1)),
        ["trials-chest-3"] = Page(() => TrialsPage.Chest(difficulty: 2)),
        ["trials-closed"] = Page(() => new TrialsPage(nights: 1)),
        ["trials-info"] = Page(() => TrialsPage.Before(difficulty: 2)),
        ["trials-lost"] = Page(() => TrialsPage.After(isWon: false, difficulty: 1)),
        ["trials-won"] = Page(() => TrialsPage.After(isWon: true, difficulty: 2)),
        ["vault"] = Page(() => new GiftsPage(page => page.ShowVault())),
        ["wardrobe"] = (scene, loop) => scene.Add(new WardrobePage(loop, items: 20)),
        ["wardrobe-empty"] = (scene, loop) => scene.Add(new WardrobePage(loop, items: 0)),
        ["wardrobe-full"] = (scene, loop) => scene.Add(new WardrobePage(loop, items: 2000)),
        ["watch"] = Page(() => new WatchPage()),
        ["wheel"] = Wheel(wins: 1),
        ["wheel-3"] = Wheel(wins: 3),
        ["wheel-5"] = Wheel(wins: 5),
        ["wheel-gold"] = Wheel(wins: 0),
        ["windows"] = Page(() => new WindowsPage()),
        ["windows-bubbles"] = Page(() => new WindowsPage(page => page.Explain())),
        ["windows-fade"] = Page(() => new WindowsPage(page => page.Fade())),
        ["windows-news"] = Page(() => new WindowsPage(page => page.Tell())),
        ["windows-notice"] = Page(() => new WindowsPage(page => page.Notify())),
        ["windows-question"] = Page(() => new WindowsPage(page => page.Ask())),
        ["windows-spinner"] = Page(() => new WindowsPage(page => page.Spin())),
        ["windows-stack"] = Page(() => new WindowsPage(page => page.ShowStack())),
    };

    /// <summary>
    /// The dictionary is sorted, so the names come out in order wherever the entries stand above.
    /// </summary>
    public static IEnumerable<string> Names => All.Keys;

    /// <summary>
    /// An unknown name throws a KeyNotFoundException before anything is registered; callers that
    /// take a name from outside can check it against Names.
    /// </summary>
    public static void Open(GameLoop loop, string name) => Open(loop, name, All[name]);

    /// <summary>Starts a night at once. Afterwards there is the screen that starts any.</summary>
    /// <param name="table">The name of its tables: "workshop".</param>
    public static void PlayStage(GameLoop loop, string table)
    {
        // The scene's function may run more than once, but the stage should start by itself only
        // the first time. Exchange hands out the table and leaves null behind: the first starter
        // page gets "workshop", each later one gets null and waits for a choice.
        string? next = table;
        // Uses the starter's own name, so whatever leads back to that scene by name finds this
        // version of it, whose table is used up by then.
        Open(loop, SceneNames.Starter, Page(() => new StarterPage(Interlocked.Exchange(ref next, null))));
    }

    private static void Open(GameLoop loop, string name, Action<Scene, GameLoop> build)
    {
        // Only the screen that is opened gets registered, not the whole table. The function
        // captures the loop and runs when the scene is built, not here.
        loop.Scenes.Register(name, scene =>
        {
            // These two come before the screen's own content, so that a component added by it
            // finds the starter and the window theme in the scene.
            scene.Add(new ScreenStarter());
            scene.Add(Theme.Windows(loop.Ui));
            build(scene, loop);
        });
        loop.Scenes.Load(name);
    }

    /// <summary>
    /// Returns a function and builds nothing yet; the number of wins is kept in it until the scene
    /// is built. As with the skill offers, the battle has to be there before the wheels are added.
    /// </summary>
    private static Action<Scene, GameLoop> Wheel(int wins) => (scene, loop) =>
    {
        BattleScreen.Build(scene, loop);
        scene.Add(new SampleWheels(wins));
    };

    /// <summary>A screen that one component fills once it has its services.</summary>
    private static Action<Scene, GameLoop> Page(Func<Component> create) => (scene, loop) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content = [new Backdrop()],
        Logic = [create()],
    });
}
