namespace Brightloom.Framework.UI;

/// <summary>Gives all open windows.</summary>
public interface IOpenWindowsGetter
{
    /// <summary>As they are now, the oldest first.</summary>
    IReadOnlyList<Window> CurrentWindows { get; }
}
