namespace Brightloom.Framework.UI;

/// <summary>Closes windows by their type, which also stands for what derives from it.</summary>
public interface IWindowCloser
{
    void CloseWindow<T>()
        where T : Window;

    void CloseAllWindows();

    void CloseAllExcept<T>()
        where T : Window;
}
