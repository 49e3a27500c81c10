namespace Brightloom.Framework.UI;

/// <summary>Which <see cref="UiRoot"/> a window opens on. Where none fits, it takes any.</summary>
[Flags]
public enum UiRootType
{
    /// <summary>That of the application: its windows outlive the scene the player is in.</summary>
    Global = 1,

    /// <summary>That of the scene the player is in.</summary>
    Local = 2,

    Any = Global | Local,
}
