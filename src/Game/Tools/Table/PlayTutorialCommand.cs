/*
 * Plays a tutorial from a JSON resource by console command, or lists the known action types when
 * no name is given.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Framework;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Tutorial;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>Tries a tutorial that is data.</summary>
[ConsoleCommand("tutorial")]
internal sealed class PlayTutorialCommand(ResourceFiles resources, IExecutor executor, IWindowCloser windows, ITutor tutor) : ConsoleCommand
{
    public override string Help => "[name] - play resources/Tutorials/name.json, unless another tutorial runs; without a name: what its steps can do";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        if (args.Count == 0)
        {
            output.Write(string.Join(", ", AssetTutorial.GetActionTypes()));
            return;
        }

        // Read before anything else happens: if this throws, the table stays open and no tutorial
        // starts.
        var tutorial = AssetTutorial.Read(resources.ReadText($"Tutorials/{args[0]}.json"));
        executor.Execute<AbortIfTutorialIsRunningCommand>().AndThen(() =>
        {
            // The table goes first, so that the tutorial doesn't play beneath it. Perform isn't
            // awaited; the command doesn't last as long as the tutorial.
            windows.CloseWindow<DeveloperTable>();
            tutor.Perform(tutorial).Forget();
        });
    }
}
