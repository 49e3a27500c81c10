using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Tasks;

/// <summary>How to leave a task to itself, and how to go on after a wait that was cut short.</summary>
public static class TaskExtensions
{
    /// <summary>
    /// Lets a task run on without anybody waiting for it. An error is logged with the place that started it; the end of
    /// its lifetime is no error.
    /// </summary>
    public static void Forget(
        this Task task,
        [CallerArgumentExpression(nameof(task))] string what = "",
        [CallerFilePath] string file = "",
        [CallerLineNumber] int line = 0)
    {
        _ = Watch();

        async Task Watch()
        {
            try
            {
                await task;
            }
            catch (OperationCanceledException)
            {
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{what}, started in {Path.GetFileName(file)}:{line}");
            }
        }
    }

    /// <summary>The same wait, but when its lifetime ends the code runs on. False if it was cut short.</summary>
    public static async Task<bool> OrEnd(this Task wait)
    {
        try
        {
            await wait;
            return true;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
    }
}
