using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>A button that stays on or off.</summary>
public class Toggle : Button
{
    private bool isOn;

    public Toggle(bool isOn = false, Action<bool>? changed = null)
    {
        this.isOn = isOn;
        Changed += changed;
    }

    /// <summary>Only raised for what the player does; setting <see cref="IsOn"/> is silent.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn != value)
            {
                isOn = value;
                Invalidate(Change.Look);
                OnSwitched();
            }
        }
    }

    /// <summary>A click can't switch it off, as with the chosen one of several tabs.</summary>
    public bool StaysOn { get; set; }

    /// <summary>The tabs that it is one of.</summary>
    internal TabGroup? Group { get; set; }

    protected override void OnClicked()
    {
        if (!isOn || !StaysOn)
        {
            IsOn = !isOn;
            Changed.Raise(isOn);
        }
    }

    /// <summary><see cref="IsOn"/> changed, whoever did it.</summary>
    protected virtual void OnSwitched()
    {
    }
}
