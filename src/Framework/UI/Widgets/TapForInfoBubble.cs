/*
 * Ties the click of its button to the bubble's ShowAt.
 */
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>Makes a button explain itself.</summary>
public sealed class TapForInfoBubble(InfoBubble bubble) : Component
{
    protected override void OnStart()
    {
        // The cast throws on anything but a Button.
        var button = (Button)Object;
        button.Clicked += () => bubble.ShowAt(button);
    }
}
