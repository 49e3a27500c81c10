/*
 * Shows a number in a text box between two step buttons. Typing and stepping both end in the
 * setter of Value, which holds the number at 0 or above, reports real changes only and rewrites
 * the box.
 */
namespace Brightloom.Vantra.Tools;

/// <summary>A whole number, never less than 0: to type, or to change step by step.</summary>
internal sealed class NumberRow : NamedRow
{
    private readonly TextBox box;
    private readonly Action<int>? changed;
    private int value;

    public NumberRow(string name, int value, int step, Action<int>? changed = null)
        : base(name)
    {
        this.value = value;
        this.changed = changed;
        box = new TextBox { Text = $"{value}", IntegersOnly = true, Width = 200 };
        box.Submitted += Read;
        box.Ended += Read;
        Attach(new ActionButton("-", () => Change(-step)) { Width = 110 });
        Attach(box);
        Attach(new ActionButton("+", () => Change(step)) { Width = 110 });
    }

    public int Value
    {
        get => value;
        private set
        {
            if (this.value != Math.Max(value, 0))
            {
                this.value = Math.Max(value, 0);
                changed?.Invoke(this.value);
            }

            // Also runs without a change, so that a rejected text such as "-5" at value 0 gives
            // way to the number.
            box.Text = $"{this.value}";
        }
    }

    /// <summary>
    /// Adding as long keeps a step near int.MaxValue from wrapping to a negative number, which the
    /// setter would turn into 0.
    /// </summary>
    private void Change(int step) => Value = int.CreateSaturating((long)value + step);

    private void Read(string text) => Value = int.TryParse(text, out int number) ? number : value;
}
