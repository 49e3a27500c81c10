namespace Brightloom.Engine.Input;

/// <summary>A clipboard of the game's own, where there is no window system to share one.</summary>
public sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
