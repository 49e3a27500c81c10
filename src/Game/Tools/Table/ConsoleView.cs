/*
 * Shows the text of a DeveloperLog and hands typed commands to the console's executor, with the
 * same log as their output. A command comes from the text box or an example button, goes through
 * Execute, and its echo and answers land in the log. The view isn't told of them: Refresher
 * compares the log's version at each update and redraws on a change. ExitCommand closes the table
 * from within the console.
 */
using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework;

namespace Brightloom.Vantra.Tools.Table;

/// <summary>The log, and a line to type commands into. Up and Down bring back what was typed before.</summary>
internal sealed class ConsoleView : Column
{
    private static readonly string[] Examples = ["help", "equip add rnd 5", "skills show"];

    private readonly IConsoleExecutor executor;
    private readonly DeveloperLog log;
    /// <summary>
    /// Oldest first. A command typed twice in a row is kept once, but a, b, a keeps all three.
    /// </summary>
    private readonly List<string> commandsHistory = [];
    private readonly TextBox textInput = new("a command, such as help");
    /// <summary>
    /// Steps back from the newest command: 0 is the newest, -1 means that none is chosen.
    /// </summary>
    private int currentCommandsHistoryIndex = -1;

    public ConsoleView(IConsoleExecutor executor, DeveloperLog log)
        : base(20)
    {
        (this.executor, this.log) = (executor, log);
        Width = Length.Fill;
        var text = new Label("", TextRoles.Note) { Width = Length.Fill, Wraps = true, Align = At.Left, Anchor = At.TopLeft };
        var view = new ScrollView { Width = Length.Fill, Height = 950, Content = [text] };
        // Held before the property is replaced, so that the other keys still reach the box's own
        // handler.
        Func<InputEvent, bool> type = textInput.Keys.Typed!;
        textInput.Keys.Typed = happened => happened is { Kind: InputEventKind.KeyDown, Key: Key.Up or Key.Down or Key.Escape }
            ? Choose(happened.Key)
            : type(happened);
        textInput.Submitted += Execute;
        Content =
        [
            view,
            textInput,
            new Row(16) { Content = [.. Examples.Select(command => new ActionButton(command, () => Execute(command)))] },
        ];
        Add(new Refresher(this, text, view));
    }

    public void TakeKeyboard()
    {
        // DeveloperTable calls this on every change of page, so it does nothing while the console
        // is inactive.
        if (IsActive)
        {
            Canvas!.Ui.Focus.Set(textInput);
        }
    }

    private void Execute(string command)
    {
        currentCommandsHistoryIndex = -1;
        if (commandsHistory.LastOrDefault() != command)
        {
            commandsHistory.Add(command);
        }

        log.Write(command);
        executor.Execute(command, log);
        textInput.Text = "";
        TakeKeyboard();
    }

    /// <summary>Escape is left to the window, which it closes at once.</summary>
    private bool Choose(Key key)
    {
        if (key == Key.Escape)
        {
            return false;
        }

        if (commandsHistory.Count > 0)
        {
            // With a, b, c typed, Up twice gives index 1, which is ^2, so b. Down at the newest
            // stays there.
            currentCommandsHistoryIndex = Math.Clamp(currentCommandsHistoryIndex + (key == Key.Up ? 1 : -1), 0, commandsHistory.Count - 1);
            textInput.Text = commandsHistory[^(currentCommandsHistoryIndex + 1)];
        }

        return true;
    }

    /// <summary>Keeps the last line in sight.</summary>
    private sealed class Refresher(ConsoleView console, Label text, ScrollView view) : Component, IUpdated
    {
        private int shown = -1;

        public void Update(FrameClock clock)
        {
            if (shown != console.log.Version)
            {
                // Taken before the text, so a line that arrives in between causes another refresh
                // instead of being missed.
                shown = console.log.Version;
                text.Text = console.log.Read();
                view.LayOutNow();
                view.ScrollTo(view.End, seconds: 0);
            }
        }
    }
}

[ConsoleCommand("exit")]
public sealed class ExitCommand(IWindowCloser windows) : ConsoleCommand
{
    public override string Help => "exit from console";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output) => windows.CloseWindow<DeveloperTable>();
}
