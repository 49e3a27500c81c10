namespace Brightloom.Engine.Input;

/// <summary>The text that is copied between programs.</summary>
public interface IClipboard
{
    string Text { get; set; }
}
