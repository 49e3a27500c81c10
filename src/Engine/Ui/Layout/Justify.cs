namespace Brightloom.Engine.Ui.Layout;

/// <summary>What a row or column does with room that nobody fills.</summary>
public enum Justify
{
    Start,
    Center,
    End,

    /// <summary>The first and the last touch the ends, the room is shared out between.</summary>
    Between,
}
