using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>Writes the label it is on anew, twice a second of game time: <c>Logic = [new AutoRefreshableText(() => timer.Left.ToText())]</c></summary>
public sealed class AutoRefreshableText(Func<string>? text = null, float refreshSeconds = 0.5f) : Component, IUpdated
{
    private double next;
    private double passed;

    /// <summary>Shows another text from now on.</summary>
    public void Init(Func<string> newText)
    {
        text = newText;
        if (IsActive)
        {
            Refresh();
        }
    }

    /// <summary>Leaves the label as it is.</summary>
    public void Stop() => text = null;

    public void Update(FrameClock clock)
    {
        passed += clock.Delta;
        if (passed >= next)
        {
            Refresh();
        }
    }

    protected override void OnEnabled() => Refresh();

    private void Refresh()
    {
        // A sum of steps is a hair off, which must not cost another step.
        next = passed + refreshSeconds - 0.0001;
        if (text is not null)
        {
            ((Label)Object).Text = text();
        }
    }
}
