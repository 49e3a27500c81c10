using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Look;
using Brightloom.Vantra.Tools.Screens.Battle;
using Brightloom.Vantra.Tools.Screens.Controls;
using Brightloom.Vantra.Tools.Screens.Crowd;
using Brightloom.Vantra.Tools.Screens.Windows;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>
/// Single screens with sample data, opened by "./play --screen NAME". A new window or effect starts its life as one of
/// them: write a function that fills the scene, and add its line here.
/// </summary>
public static class DeveloperScreens
{
    private static readonly SortedDictionary<string, Action<Scene, GameLoop>> All = new()
    {
        ["balance"] = Balance.BalanceScreen.Build,
        ["battle"] = BattleScreen.Build,
        ["controls"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 0),
        ["controls-hint"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 5),
        ["controls-items"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 1),
        ["controls-list"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 2),
        ["controls-settings"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 3),
        ["controls-window"] = (scene, loop) => ControlsScreen.Build(scene, loop, page: 4),
        ["crowd"] = CrowdScreen.Build,
        ["intro"] = Intro.IntroScreen.Build,
        ["motion"] = Motion.MotionScreen.Build,
        ["sounds"] = Sounds.SoundsScreen.Build,
        ["skills"] = Skills.SkillsScreen.Build,
        ["sprites"] = SpritesScreen.Build,
        ["texts"] = Texts.TextsScreen.Build,
        ["time"] = Time.TimeScreen.Build,
        ["windows"] = (scene, loop) => WindowsScreen.Build(scene, loop),
        ["windows-bubbles"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.Explain()),
        ["windows-fade"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.Fade()),
        ["windows-news"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.Tell()),
        ["windows-notice"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.Notify()),
        ["windows-question"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.Ask()),
        ["windows-spinner"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.Spin()),
        ["windows-stack"] = (scene, loop) => WindowsScreen.Build(scene, loop, page => page.ShowStack()),
    };

    public static IEnumerable<string> Names => All.Keys;

    public static void Open(GameLoop loop, string name)
    {
        loop.Scenes.Register(name, scene =>
        {
            scene.Add(new ScreenTexts());
            scene.Add(Style.Windows(loop.Ui));
            scene.Add(new SoundStarter());
            All[name](scene, loop);
        });
        loop.Scenes.Load(name);
    }
}
