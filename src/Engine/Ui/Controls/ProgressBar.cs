using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Engine.Ui.Controls;

/// <summary>A value between two ends, shown as a part of the way: a progress bar, or with a handle a <see cref="Slider"/>.</summary>
public class ProgressBar : Element
{
    public float Least { get; set => SetRange(ref field, value); }

    public float Most { get; set => SetRange(ref field, value); } = 1;

    /// <summary>Kept between the ends.</summary>
    public float Value
    {
        get => Math.Clamp(field, Least, Math.Max(Least, Most));
        set => SetRange(ref field, value);
    }

    /// <summary>How much of the way is done, from 0 to 1.</summary>
    public float Share => Most > Least ? (Value - Least) / (Most - Least) : 0;

    /// <summary><see cref="Share"/> may have changed.</summary>
    protected virtual void OnShare()
    {
    }

    private void SetRange(ref float stored, float value)
    {
        Set(ref stored, value, Change.Look, nameof(Value));
        OnShare();
    }
}
