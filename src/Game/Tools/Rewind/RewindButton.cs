using Brightloom.Engine.Resources;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow.Environments;
using Keystave;

namespace Brightloom.Vantra.Tools.Rewind;

/// <summary>Lets testers jump within a night; one that is started by itself always allows it.</summary>
[Install]
internal sealed class RewindLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    protected override LauncherCheckboxItem CreateItem() => new() { Id = "rewind", Description = "Jump within nights" };
}

/// <summary>Below all else at the right edge, for those who may: opens the <see cref="RewindPanel"/>.</summary>
internal sealed class RewindButton : ActionButton
{
    public RewindButton(ILauncherOptionsHolder options, IEnvironmentChecker environment)
        : base(icon: "Icons/FastForward")
    {
        Anchor = At.TopRight;
        Margin = new Edges(0, 330, 28, 0);
        Width = 128;
        Height = 132;
        MinSize = default;
        Opacity = 0.5f;
        Active = options.Get<RewindLauncherOption>()?.Item.Value == true || environment.IsCurrentEnvironment<SingleStageEnvironment>();
        Add(new WindowOpener<RewindWindow>());
    }
}

internal sealed class RewindWindow(Container services, IQuickPopUp popUp, Preferences preferences) : Window
{
    protected override Element Build() => new WindowPanel("Jump to", Close)
    {
        Logic = [new PauseGameWhenActive()],
        Content = [new RewindPanel(services.Create<StageRewinder>(), popUp, preferences, Close)],
    };

    protected override void OnBackgroundClick() => Close();
}
