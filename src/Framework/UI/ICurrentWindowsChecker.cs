namespace Brightloom.Framework.UI;

/// <summary>Knows whether windows are open: from their opening until they begin to close, in sight or hidden by another.</summary>
public interface ICurrentWindowsChecker
{
    /// <summary>A type also stands for what derives from it.</summary>
    bool IsOpened<T>()
        where T : Window;

    bool IsAnyOpened();
}
