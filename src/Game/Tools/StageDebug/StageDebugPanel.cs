using System.Numerics;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Tools.Rewind;
using Brightloom.Vantra.Tools.Table;
using Keystave;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>Below all else at the right edge, for developers and in nights that are started by themselves: opens the <see cref="StageDebugPanel"/>.</summary>
internal sealed class DebugPanelOpenerButton : ActionButton
{
    public DebugPanelOpenerButton(ILauncherOptionsHolder options, IEnvironmentChecker environment)
        : base(icon: "Icons/Tune")
    {
        Anchor = At.TopRight;
        Margin = new Edges(0, 330, 28, 0);
        Width = 128;
        Height = 132;
        MinSize = default;
        Opacity = 0.5f;
        Active = options.Get<DeveloperToolsLauncherOption>()?.Item.Value == true || environment.IsCurrentEnvironment<SingleStageEnvironment>();
        Add(new PanelOpener());
        Add(new ExperienceKey());
    }

    /// <summary>Only while there is a hero to change.</summary>
    private sealed class PanelOpener : WindowOpener<StageDebugPanel>
    {
        [Inject]
        private StageFlow Flow { get; set; } = null!;

        protected override bool ShouldOpen => Flow.IsPlaying;
    }

    /// <summary>E gives some experience, with Shift as much as the next level takes. In a window it is a letter.</summary>
    private sealed class ExperienceKey : Component, IUpdated
    {
        [Inject]
        private PlayerInput Input { get; set; } = null!;

        [Inject]
        private StageExperience Experience { get; set; } = null!;

        [Inject]
        private IGamePause Pause { get; set; } = null!;

        public void Update(FrameClock clock)
        {
            if (Input.WentDown(Key.E) && !Pause.IsPaused)
            {
                Experience.Add(Input.IsHeld(Key.Shift) ? Experience.MaxValue - Experience.Value + 1 : 170);
            }
        }
    }
}

/// <summary>A page of the <see cref="StageDebugPanel"/>. What is set there takes effect when the panel closes.</summary>
internal interface IDebugPanelTab
{
    void Apply();
}

/// <summary>The developers' tools of a running night, one page for each.</summary>
internal sealed class StageDebugPanel(Container services, IStageSelector stages, IQuickPopUp popUp, Preferences preferences) : Window
{
    /// <summary>So that the tabs stay where they are.</summary>
    private const float PageHeight = 1060;

    private readonly PreferencesStoredValue<int> tab = new(preferences, "local.debug.tab", 0);
    private Element[] pages = [];

    protected override Element Build()
    {
        pages =
        [
            services.Create<CharStatsDebugView>(),
            services.Create<CoreFeaturesDebugView>(),
            services.Create<ActiveSkillsDebugView>(),
            services.Create<DebugAllowedSkillsView>(),
            new RewindPanel(services.Create<StageRewinder>(), popUp, preferences, Close),
            services.Create<PlayerDamageExporterView>(),
        ];
        Array.ForEach(pages, page => page.MinSize = new Vector2(0, PageHeight));
        var tabs = new SectionTabs("Hero", "Rules", "Skills", "Offers", "Time", "Table");
        tabs.Group.Pages = pages;
        tabs.Group.Selected = Math.Clamp(tab.Value, 0, pages.Length - 1);
        tabs.Group.Changed += index => tab.Value = index;
        return new WindowPanel("Tools", Close)
        {
            Logic = [new PauseGameWhenActive()],
            Content = [new Label($"{stages.Stage!.Id}_{stages.Stage.Variant}".TrimEnd('_'), TextRoles.Note), tabs, .. pages],
        };
    }

    protected override void BeforeClosing()
    {
        foreach (IDebugPanelTab page in pages.OfType<IDebugPanelTab>())
        {
            page.Apply();
        }
    }

    protected override void OnBackgroundClick() => Close();
}
