/*
 * Builds a row whose box and two step buttons all go through Set, which stores the number and
 * writes the stored one back into the box.
 */
using Brightloom.Framework.Utils;

namespace Brightloom.Vantra.Tools.Screens.Starter;

/// <summary>A whole number that this device remembers, never less than 0: to type, or to change step by step.</summary>
internal sealed class NumberRow : Row
{
    public NumberRow(string name, PreferencesStoredValue<int> value, int step)
        : base(16)
    {
        var box = new TextBox { Text = $"{value.Value}", IntegersOnly = true, Width = 200 };
        box.Submitted += Set;
        box.Ended += Set;
        Width = Length.Fill;
        Content =
        [
            new Label(name, TextRoles.Name) { Width = Length.Fill, Align = At.Left },
            new ActionButton("-", () => Set($"{value.Value - step}")) { Width = 110 },
            box,
            new ActionButton("+", () => Set($"{value.Value + step}")) { Width = 110 },
        ];

        void Set(string text)
        {
            // Text that is no whole number, or one too large for an int, keeps the old value. With
            // 3 stored and a step of 5, "-" sends -2 and 0 is stored.
            value.Value = int.TryParse(text, out int number) ? Math.Max(number, 0) : value.Value;
            box.Text = $"{value.Value}";
        }
    }
}
