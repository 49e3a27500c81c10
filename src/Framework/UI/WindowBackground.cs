namespace Brightloom.Framework.UI;

/// <summary>What lies between a window and all that is behind it.</summary>
public enum WindowBackground
{
    /// <summary>Darkness that keeps the pointer from what is behind.</summary>
    Dimmed,

    /// <summary>Keeps the pointer out too, but isn't seen.</summary>
    Clear,

    /// <summary>Nothing: what is behind can be used.</summary>
    None,
}
