using Brightloom.Engine.Input;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Vantra.Flow;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>Gives developers their tools: the <see cref="DeveloperTable"/> behind the Tab key, and a button for more within nights.</summary>
[Install]
public sealed class DeveloperToolsLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    protected override LauncherCheckboxItem CreateItem() => new() { Id = "developer_tools", Description = "Developer tools" };
}

/// <summary>In the scene of the application. For players it does nothing.</summary>
internal sealed class ConsoleHotkeyListener(GameLoop loop) : Component, IUpdated
{
    private DeveloperLog? log;

    [Inject]
    private ILauncherOptionsHolder Options { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private ICurrentWindowsChecker Opened { get; set; } = null!;

    [Inject]
    private Container Services { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        // While the game still loads, there is no player yet whom the tools could change.
        if (log is not null
            && (loop.Input.WentDown(Key.Tab) || log.HasNews)
            && loop.Scenes.Find(SceneNames.Loader) is null
            && !Opened.IsOpened<DeveloperTable>())
        {
            Windows.Open(new DeveloperTable.Options(log));
        }
    }

    protected override void OnCreated()
    {
        if (Options.Get<DeveloperToolsLauncherOption>() is { Item.Value: true })
        {
            log = Services.Create<DeveloperLog>();
            Object.Attach(new Canvas(loop.Ui, order: 300) { Content = [Services.Create<FPSCounterView>()] });
        }
    }

    protected override void OnDestroyed() => log?.Dispose();
}
