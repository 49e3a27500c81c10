using Brightloom.Engine.Tasks;
using Brightloom.Framework.LauncherOptions;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Time;

/// <summary>Begins to validate the time and gives it two seconds' head start; an unreachable server must not hold the launch.</summary>
public sealed class ValidateTimeCommand : ExecutableCommand
{
    [Inject]
    private ITimeValidator TimeValidator { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        Task validation = TimeValidator.TryValidate();
        validation.Forget();
        CompleteAfter(Task.WhenAny(validation, Waits.UnscaledSeconds(2)));
    }
}

/// <summary>Off, the clock of the device is trusted and can be moved.</summary>
[Install]
public sealed class ValidateTimeLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    protected override LauncherCheckboxItem CreateItem() => new() { Id = "validate_time", Description = "Validate time", Value = true };
}
