using Brightloom.Engine.Input;

namespace Brightloom.Engine.Ui.Pointing;

/// <summary>What the keyboard does on one element, while that or something in it has the <see cref="Focus"/>.</summary>
public sealed class Keys
{
    /// <summary>It or something in it has the focus now.</summary>
    public event Action? FocusGained;

    /// <summary>Neither it nor anything in it has the focus any more.</summary>
    public event Action? FocusLost;

    /// <summary>Takes a key or a typed letter; true when it was for it, false passes it on to what is around it.</summary>
    public Func<InputEvent, bool>? Typed { get; set; }

    /// <summary>What it belongs to without lying in it, as an explanation to its button: while it has the focus, that has it too.</summary>
    public Element? Source { get; set; }

    /// <summary>A press on it gives it the focus.</summary>
    public bool TakesFocus { get; set; }

    internal void Gain() => FocusGained.Raise();

    internal void Lose() => FocusLost.Raise();

    internal bool Offer(InputEvent happened) => Typed?.Invoke(happened) ?? false;
}
