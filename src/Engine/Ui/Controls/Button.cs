using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>
/// Something to press. It knows how far it is pressed down; a derived type or a component makes that visible. Takes Enter
/// and Space while it has the focus.
/// </summary>
public class Button : Element
{
    private bool isHeld;
    private bool isSpent;

    public Button(Action? clicked = null)
    {
        Clicked += clicked;
        Touch.Pressed += _ => isHeld = true;
        Touch.Released += _ => isHeld = false;
        Touch.Entered += _ => IsHovered = true;
        Touch.Exited += _ => IsHovered = false;
        Touch.Clicked += _ => Click();
        Keys.Typed = happened =>
        {
            bool isClick = happened is { Kind: InputEventKind.KeyDown, Key: Key.Enter or Key.Space, Repeated: false };
            if (isClick && IsUsable)
            {
                Click();
            }

            return isClick;
        };
        Add(new Spring(this));
    }

    public event Action? Clicked;

    /// <summary>From 0 to 1: goes down at once under the finger and springs back.</summary>
    public float Pressure { get; private set => Set(ref field, value, Change.Look); }

    public bool IsHovered { get; private set => Set(ref field, value, Change.Look); }

    /// <summary>After a click it takes no other until <see cref="Renew"/>: for what must not be begun twice.</summary>
    public bool ClicksOnce { get; init; }

    /// <summary>It only tells something about what is to be seen here: the keyboard goes past it to what leads on.</summary>
    public bool KeysPassBy { get; init; }

    /// <summary>How much most players want it, compared with the others here: the keyboard begins with the highest. Below 0 they hardly do.</summary>
    protected internal virtual int Appeal => 0;

    /// <summary>Does what a click does.</summary>
    public void Click()
    {
        if (ClicksOnce && isSpent)
        {
            return;
        }

        isSpent = true;
        Pressure = 1;
        OnClicked();
        Clicked.Raise();
    }

    /// <summary>Lets a button that <see cref="ClicksOnce"/> take its next click.</summary>
    public void Renew() => isSpent = false;

    /// <summary>For controls that change by a click, before others hear of it.</summary>
    protected virtual void OnClicked()
    {
    }

    /// <summary><see cref="Pressure"/> changed.</summary>
    protected virtual void OnPressure()
    {
    }

    private sealed class Spring(Button button) : Component, IUpdated
    {
        private const float DownPerSecond = 18;
        private const float UpPerSecond = 7;

        public void Update(FrameClock clock)
        {
            bool isDown = button.isHeld && button.IsHovered;
            if (button.Pressure == (isDown ? 1 : 0))
            {
                return;
            }

            float change = clock.UnscaledDelta * (isDown ? DownPerSecond : -UpPerSecond);
            button.Pressure = Math.Clamp(button.Pressure + change, 0, 1);
            button.OnPressure();
        }

        protected internal override void OnDisabled()
        {
            (button.isHeld, button.IsHovered, button.Pressure) = (false, false, 0);
            button.OnPressure();
        }
    }
}
