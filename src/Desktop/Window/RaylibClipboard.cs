using Brightloom.Engine.Input;
using Raylib_cs;

namespace Brightloom.Desktop.Window;

/// <summary>The clipboard that the window shares with other programs.</summary>
public sealed class RaylibClipboard : IClipboard
{
    public string Text
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }
}
