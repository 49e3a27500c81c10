namespace Brightloom.Framework.LauncherOptions;

/// <summary>Starts the game in a special way.</summary>
public sealed class LauncherButtonItem : LauncherItem
{
    public event Action? OnClick;

    public bool IsPressed { get; private set; }

    public void Click()
    {
        IsPressed = true;
        OnClick.Raise();
    }
}
