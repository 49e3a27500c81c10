using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.UI;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Deaths;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tutorial;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests;

/// <summary>
/// The game from its splash on, played with the finger and the keys like a player's. Make it inside the test, not before:
/// its thread must be the one that the test ends on.
/// </summary>
internal class TestGame : IDisposable
{
    private readonly SceneContexts services;

    public TestGame(Platform? platform = null, bool withLauncher = false, bool withPlayMoney = false, bool withTutorials = false)
        : this(platform, loop =>
        {
            if (!withTutorials)
            {
                loop.Scenes.Survivors.Add(TutorialsLauncherOption.Off());
            }

            if (withPlayMoney)
            {
                loop.Scenes.Survivors.Add(PreservedLauncherOptions.With<PlayMoneyLauncherOption>());
            }

            GameStart.Play(loop, withLauncher);
        })
    {
    }

    protected TestGame(Platform? platform, Action<GameLoop> start)
    {
        Loop = new GameLoop(platform ?? Platform.Headless());

        // Not the test runner's: it would wait for ever for what comes back after the last step.
        SynchronizationContext.SetSynchronizationContext(null);
        Loop.UseThisThread();

        services = new SceneContexts(Loop.Scenes);
        start(Loop);
    }

    public GameLoop Loop { get; }

    public IEnumerable<string> Scenes => Loop.Scenes.Loaded.Select(scene => scene.Name);

    public T Resolve<T>() => (T)services.Newest!.Resolve(typeof(T));

    public void Play(double seconds)
    {
        for (int i = 0; i < seconds * 60; i++)
        {
            Loop.Step();
        }
    }

    /// <summary>Plays on until it holds; fails when it takes longer than any player would wait.</summary>
    public void PlayUntil(Func<bool> holds)
    {
        for (int i = 0; i < 60 * 60 && !holds(); i++)
        {
            Loop.Step();
        }

        Assert.True(holds());
    }

    public void WaitForLobby() => PlayUntil(() => Shows("Fight!"));

    /// <summary>The shop is open to who has never fought, too.</summary>
    public void UnlockShop() => ((MetaFeaturesConfig)Resolve<IMetaFeaturesConfig>()).ShopAndEquipTutorialUnlockMinute = 0;

    public bool Shows(string text) => FindLabel(text) is not null;

    /// <summary>Puts a finger on the button with these words and lifts it.</summary>
    public void Tap(string text)
    {
        Label label = FindLabel(text) ?? throw new InvalidOperationException($"Nothing on the screen says \"{text}\".");
        Tap(label.FindAbove<Button>()!);
    }

    public void Tap(Button button)
    {
        // What has just come up is still on its way to its place.
        Play(0.5);
        Vector2 at = button.BoundsOnCanvas().Center;
        Assert.Same(button, Loop.Ui.Find(at)!.FindAbove<Button>());
        Tap(at);
    }

    /// <param name="place">In units of the canvas.</param>
    public void Tap(Vector2 place)
    {
        Vector2 at = place * Loop.Screen.Density;
        Loop.Input.PointerMove(at);
        Loop.Input.PointerDown(at);
        Play(0.1);
        Loop.Input.PointerUp(at);
        Play(0.1);
    }

    /// <summary>From the lobby until the hero can be steered.</summary>
    public void Fight()
    {
        Tap("Fight!");
        PlayUntil(() => Loop.Scenes.First<PauseButton>() is not null);
        Play(0.5);
    }

    /// <summary>From the fight into the lobby, as a player leaves.</summary>
    public void GoHome()
    {
        PressHome();
        Play(0.5);
        Tap("Go home");
        Play(2);
    }

    /// <summary>In the pause of a fight.</summary>
    public void PressHome()
    {
        Press(Key.Escape);
        Play(0.5);
        Tap(Loop.Scenes.First<PauseWindow>()!.Object.FindBelow<ActionButton>()[0]);
    }

    /// <summary>From the lobby until the night is won and the player is back.</summary>
    public void Win()
    {
        Fight();
        Resolve<IStageFlow>().CompleteStage();
        ComeHome();
    }

    /// <summary>From the fight until the last boss stands in the arena, or the last pair.</summary>
    public List<Entity> MeetLastBosses()
    {
        var director = Resolve<IGameStageDirector>();
        director.RewindTo(director.Duration);
        PlayUntil(() => Resolve<World>().Of<BossTag>().Count > 0);
        var bosses = new List<Entity>();
        foreach (EntityRow boss in Resolve<World>().With<BossTag>())
        {
            bosses.Add(boss);
        }

        return bosses;
    }

    /// <summary>The hero gets a blow that he doesn't survive.</summary>
    public void Fall()
    {
        var world = Resolve<World>();
        Entity hero = world.Of<PlayerTag>().Only();
        world.Of<HitPoints>()[hero].AddHp(-world.Of<HitPoints>()[hero].Value);
        world.Add<DestroyEntityTag>(hero);
    }

    /// <summary>From the last window of a run into the lobby, and through all that it has to tell.</summary>
    public void ComeHome()
    {
        EndRun();
        SeeAll();
    }

    /// <summary>From the last window of a run into the lobby.</summary>
    public void EndRun()
    {
        PlayUntil(() => Shows("Back to town"));
        Tap("Back to town");
        WaitForLobby();
    }

    /// <summary>Closes one window after the other, until the lobby has nothing more to tell.</summary>
    public void SeeAll()
    {
        var windows = Resolve<ICurrentWindowsChecker>();
        Play(1);
        for (int i = 0; i < 60 && windows.IsAnyOpened(); i++)
        {
            Press(Key.Escape);
            Play(1);
        }

        // A tutorial, for one, waits for the finger.
        Assert.False(windows.IsAnyOpened());
    }

    public void Press(Key key)
    {
        Loop.Input.KeyDown(key);
        Loop.Step();
        Loop.Input.KeyUp(key);
        Loop.Step();
    }

    public void Dispose()
    {
        // Its lobby listens to the one text lookup of the thread, which the next game uses as well.
        foreach (Scene scene in Loop.Scenes.Loaded.Reverse().ToList())
        {
            Loop.Scenes.Unload(scene);
        }

        Loop.Scenes.ClearDestroyed();
        services.Dispose();
    }

    private Label? FindLabel(string text) => Loop.Scenes.All<Label>().Find(label => label.Text == text);
}
