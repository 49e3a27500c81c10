/*
 * Holds the pause window and the button that opens it. PauseButton stays inactive until Appear;
 * its nested opener turns a lost focus or another window into a click, and opens PauseWindow only
 * while StageFlow says that the hero can be steered. The window keeps one outer page for its whole
 * life and replaces the panel inside it when the language changes. Leaving goes through
 * StageFlow.AbortLevel, directly if the night is won and after a question otherwise.
 */
using Brightloom.Framework;
using Brightloom.Framework.Sound;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Stage;

/// <summary>Lets the player breathe: what the hero has learned so far, the settings, and the way home.</summary>
internal sealed class PauseWindow(
    PlayerSkills skills, StageFlow stage, IUserConfirmationHandler questions, IWindowBuilder windows, ISoundProvider sounds) : Window
{
    /// <summary>
    /// Pausing and sounds hang on this outer element rather than on the panel, so a change of
    /// language, which rebuilds the panel, doesn't set them off again.
    /// </summary>
    private readonly Element page = new()
    {
        Logic = [new PauseGameWhenActive(), new PlaySoundOnStart("pause_snapshot"), new StopOnWindowClosing("pause_snapshot")],
    };

    protected override Element Build()
    {
        ShowPage();
        Localize.Changed += ShowPage;
        return page;
    }

    /// <summary>
    /// Without this the event would keep a closed window alive and go on rebuilding its page.
    /// </summary>
    protected override void BeforeClosing() => Localize.Changed -= ShowPage;

    /// <summary>Also in another language, as that can be changed from here.</summary>
    private void ShowPage()
    {
        page.Children.FirstOrDefault()?.Destroy();
        page.Attach(new WindowPanel(Localize.Key("pause.header"), spacing: 28)
        {
            Content =
            [
                new LearnedSkills(skills),
                new Row(20)
                {
                    Width = Length.Fill,
                    Margin = new Edges(0, 12, 0, 0),
                    Content =
                    [
                        new ActionButton(icon: "Icons/HomeVariant", clicked: AskToLeave),
                        new ActionButton(icon: "Icons/Cog", clicked: () => windows.Open<SettingsWindow>()),
                        BuildSoundButton(),
                        new ActionButton(Localize.Key("button.Resume"), Close) { Tone = ButtonTone.Call, Width = Length.Fill, Logic = [new BackButton()] },
                    ],
                },
            ],
        });
    }

    private ActionButton BuildSoundButton()
    {
        var (heard, silent) = (new Icon("Icons/VolumeHigh", Theme.Button.IconSize), new Icon("Icons/VolumeOff", Theme.Button.IconSize));
        return new ActionButton
        {
            Content = [heard, silent],
            Logic = [new SoundSettingsButton(sounds.GetSound("toggle_on")!, sounds.GetSound("toggle_off")!, heard, silent)],
        };
    }

    private void AskToLeave()
    {
        // AbortLevel asks to leave, but StageFlow turns that into a win when the night is won, so
        // there is nothing to warn of.
        if (stage.IsWon)
        {
            // Nothing stays behind.
            stage.AbortLevel();
            // Comes after AbortLevel, which has paused the run for good by then, so the battle
            // doesn't run on when this window's own pause ends.
            Close();
            return;
        }

        // Yes means Resume and no means Quit, so leaving hangs on OnCancel, and going back, which
        // counts as yes, keeps the run.
        questions.Ask(new ConfirmationWindowArgs
        {
            TitleKey = "button.BackToHome",
            BodyKey = "pause.info",
            AllowNo = true,
            YesKey = "button.Resume",
            NoKey = "button.Quit",
            ReorderButtons = true,
            BackMeansYes = true,
            OnCancel = stage.AbortLevel,
        });
    }
}

/// <summary>
/// Opens the pause, also when the player turns to another window, or has to read something that has nothing to do with the
/// fight.
/// </summary>
internal sealed class PauseButton : ActionButton
{
    public PauseButton()
        : base(icon: "Icons/Pause")
    {
        Anchor = At.TopRight;
        Margin = 28;
        Width = 128;
        Height = 132;
        MinSize = default;
        Active = false;
        Logic = [new BackButton(), new PauseWindowOpener()];
    }

    public void Appear()
    {
        Active = true;
        this.PopIn();
    }

    private sealed class PauseWindowOpener : WindowOpener<PauseWindow>
    {
        [Inject]
        private StageFlow Flow { get; set; } = null!;

        [Inject]
        private IGamePause Pause { get; set; } = null!;

        [Inject]
        private IApplicationFocusChecker Focus { get; set; } = null!;

        [Inject]
        private IApplicationFocusEventsEmitter FocusEvents { get; set; } = null!;

        [Inject]
        private IOpenWindowsGetter Windows { get; set; } = null!;

        [Inject]
        private IWindowEventsEmitter WindowEvents { get; set; } = null!;

        protected override bool ShouldOpen => Flow.IsPlaying;

        protected override void OnStart()
        {
            base.OnStart();
            FocusEvents.ApplicationFocused += OnFocusChanged;
            // Events tell of changes only, so the state at the start is checked by hand, here for
            // the focus and below for windows already open.
            OnFocusChanged(Focus.IsFocused);
            WindowEvents.WindowOpening += OnWindowOpening;
            // Goes through a copy, as a click can open the pause window and so change the list.
            Windows.CurrentWindows.ToList().ForEach(OnWindowOpening);
        }

        protected override void OnDestroyed()
        {
            FocusEvents.ApplicationFocused -= OnFocusChanged;
            WindowEvents.WindowOpening -= OnWindowOpening;
        }

        private void OnFocusChanged(bool hasFocus)
        {
            if (!hasFocus)
            {
                ((ActionButton)Object).Click();
            }
        }

        private void OnWindowOpening(Window window)
        {
            // A window opened from the pause itself, such as the settings, finds the game paused
            // and causes no second click.
            if (window.IsAboveScenes && !Pause.IsPaused)
            {
                ((ActionButton)Object).Click();
            }
        }
    }
}
