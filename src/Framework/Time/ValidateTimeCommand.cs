using Brightloom.Engine.Tasks;
using Keystave.Commands;
using Keystave.Injection;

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
        Retain();
        Run().Forget();
    }

    private async Task Run()
    {
        Task validation = TimeValidator.TryValidate();
        validation.Forget();
        await Task.WhenAny(validation, Waits.UnscaledSeconds(2));
        ReleaseAndComplete();
    }
}
