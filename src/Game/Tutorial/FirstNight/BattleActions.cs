using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Weapons;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tutorial.FirstNight;

/// <summary>Tells tutorials when the player pauses the battle and when it goes on.</summary>
internal interface ITutorialPauseListener
{
    event Action? OnPaused;

    event Action? OnResumed;
}

/// <inheritdoc cref="ITutorialPauseListener"/>
internal sealed class TutorialPauseListener : ITutorialPauseListener, IGamePauseListener
{
    public event Action? OnPaused;

    public event Action? OnResumed;

    public void OnPause() => OnPaused.Raise();

    public void OnResume() => OnResumed.Raise();
}

/// <summary>The night waits as long as the step lasts: nobody comes, and the hero's weapons rest.</summary>
internal sealed class PauseGameAction : ScriptableTutorialAction
{
    [Inject]
    private IGameStageDirector Director { get; set; } = null!;

    [Inject]
    private ITutorialPauseListener Pause { get; set; } = null!;

    [Inject]
    private World World { get; set; } = null!;

    protected override void OnStepStart()
    {
        World.Systems.Get<FireWeaponsSystem>().Enabled = false;
        Director.Pause();

        // The end of a pause sets the night going again.
        Pause.OnResumed += Director.Pause;
    }

    protected override void OnStepEnd()
    {
        World.Systems.Get<FireWeaponsSystem>().Enabled = true;
        Pause.OnResumed -= Director.Pause;
        Director.Resume();
    }
}

/// <summary>
/// Waits until the hero has run a little, however the player steers him. Until then the only stick is the one of the hint.
/// </summary>
internal sealed class WaitForPlayerMovementAction : ScriptableTutorialAction
{
    /// <summary>In world units, squared.</summary>
    private const float Epsilon = 10;
    private VirtualJoystick? joystick;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    [Inject]
    private World World { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    [Inject]
    private IOpenWindowGetter Windows { get; set; } = null!;

    protected override void OnStepStart()
    {
        joystick = Scenes.First<VirtualJoystick>();
        joystick?.Active = false;
    }

    protected override async Task ExecuteInternal()
    {
        Components<PlayerData> players = World.Of<PlayerData>();
        Vector2 start = players.Single().Position;
        await Waits.Until(() => players.Count > 0 && Vector2.DistanceSquared(players.Single().Position, start) > Epsilon);
        if (Windows.TryGet(out TutorialStep1Window? hint))
        {
            hint.HideJoystickAndClose().Forget();
        }
    }

    protected override void OnStepEnd() => joystick?.Active = true;
}

/// <summary>From now on the run offers no other skills.</summary>
/// <param name="skills">Their ids.</param>
[AssetTutorialAction("allowed_skills")]
internal sealed class SetAllowedSkillsAction(IReadOnlyList<string> skills) : ScriptableTutorialAction
{
    [Inject]
    private RuntimeSkillSelectorConfig Offers { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        Offers.AllowedSkills = skills;
        return Task.CompletedTask;
    }
}

/// <summary>A finger taps at the cards that come during the step, until the player has taken one.</summary>
internal sealed class PointAtCardsAction : ScriptableTutorialAction
{
    [Inject]
    private IWindowEventsEmitter Events { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override void OnStepStart() => Events.WindowOpened += Point;

    protected override void OnStepEnd() => Events.WindowOpened -= Point;

    private void Point(Window window)
    {
        if (window is SkillSelectorWindow)
        {
            SkillCard card = window.Object.FindBelow<SkillCard>()[1];
            FingerPointingWindow finger = Windows.Open(new FingerPointingWindow.Options(() => card.BoundsOnCanvas().Center + new Vector2(250, 40)));
            window.Closing += finger.Close;
        }
    }
}

internal sealed class WaitForExperiencePickAction : ScriptableTutorialAction
{
    [Inject]
    private StageExperience Experience { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        Experience.ExperienceAdded += Release;
        return Released;
    }

    protected override void OnStepEnd() => Experience.ExperienceAdded -= Release;
}

/// <summary>Waits until the run has come to a level.</summary>
internal sealed class WaitForLevelUpAction(int level) : ScriptableTutorialAction
{
    [Inject]
    private StageExperience Experience { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        Experience.LevelChanged += Look;
        Look(Experience.Level);
        return Released;
    }

    protected override void OnStepEnd() => Experience.LevelChanged -= Look;

    private void Look(int reached)
    {
        if (reached >= level)
        {
            Release();
        }
    }
}

/// <summary>Waits until the player has seen how the run ended, or has left it.</summary>
internal sealed class WaitForEpisodeEndAction : ScriptableTutorialAction
{
    [Inject]
    private IProgressionEventsEmitter Progression { get; set; } = null!;

    protected override void OnStepStart() => Progression.EpisodeExited += End;

    protected override Task ExecuteInternal() => Released;

    protected override void OnStepEnd() => Progression.EpisodeExited -= End;

    private void End(StageEndReason reason) => Release();
}
