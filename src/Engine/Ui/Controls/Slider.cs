using Brightloom.Engine.Input;
using Brightloom.Engine.Ui.Pointing;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>A value the player sets by dragging or pressing anywhere on the way or with the arrow keys.</summary>
public class Slider : ProgressBar
{
    public Slider(Action<float>? changed = null)
    {
        Changed += changed;
        Touch.Drags = DragAxis.Horizontal;
        Touch.Pressed += Follow;
        Touch.Dragged += Follow;
        Keys.TakesFocus = true;
        Keys.Typed = Type;
    }

    /// <summary>Only raised for what the player does; setting the value is silent.</summary>
    public event Action<float>? Changed;

    /// <summary>Values the player can reach are whole steps from the least; 0 for any.</summary>
    public float Step { get; set; }

    /// <summary>Room at both ends where the middle of the handle doesn't go.</summary>
    public float Inset { get; set; }

    private void Follow(PointerAction action)
    {
        float way = Math.Max(1, Size.X - (2 * Inset));
        Choose(Least + ((FromCanvas(action.Position).X - Inset) / way * (Most - Least)));
    }

    private bool Type(InputEvent happened)
    {
        int way = happened switch
        {
            { Kind: InputEventKind.KeyDown, Key: Key.Right or Key.Up } => 1,
            { Kind: InputEventKind.KeyDown, Key: Key.Left or Key.Down } => -1,
            _ => 0,
        };
        if (way != 0)
        {
            Choose(Value + (way * (Step > 0 ? Step : (Most - Least) / 20)));
        }

        return way != 0;
    }

    private void Choose(float wanted)
    {
        float before = Value;
        Value = Math.Clamp(Step > 0 ? Least + (MathF.Round((wanted - Least) / Step) * Step) : wanted, Least, Most);
        if (Value != before)
        {
            Changed.Raise(Value);
        }
    }
}
