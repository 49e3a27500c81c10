using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Framework.UI;

/// <summary>On the button that leads out of a window, or out of the page behind all windows: the back key presses it as well.</summary>
public sealed class BackButton : Component
{
    internal void Press()
    {
        if (Object is Button { IsUsable: true } button)
        {
            button.Click();
        }
    }
}
