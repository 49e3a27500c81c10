/*
 * A label that follows the run's gold through an event instead of asking in each frame. Its nested
 * Listener shows the current amount when enabled and swells the label on later changes.
 */
using System.Globalization;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Shows the gold of this run, in whole coins.</summary>
public sealed class GoldCounter : Label
{
    public GoldCounter(PlayerGold gold)
        : base("", TextRoles.Value) => Add(new Listener(this, gold));

    private sealed class Listener(GoldCounter counter, PlayerGold gold) : Component
    {
        protected override void OnEnabled()
        {
            Show(gold.Value);
            gold.Changed += Count;
        }

        protected override void OnDisabled() => gold.Changed -= Count;

        private void Count(float amount)
        {
            Show(amount);
            counter.Swell(1.3f);
        }

        /// <summary>
        /// The cast cuts off the fraction, so 12.9 reads as 12.
        /// </summary>
        private void Show(float amount) => counter.Text = ((int)amount).ToString(CultureInfo.InvariantCulture);
    }
}
