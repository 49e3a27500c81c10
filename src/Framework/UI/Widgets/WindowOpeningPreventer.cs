using Brightloom.Engine.Scenes;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>Beside a <see cref="WindowOpener{TWindow}"/>: may keep the window from opening, and tell the player why.</summary>
public abstract class WindowOpeningPreventer : Component
{
    /// <summary>True: it stays closed.</summary>
    public abstract bool TryPreventOpening();
}
