using System.Globalization;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Shows how many enemies have been beaten.</summary>
public sealed class KillCounter : Label
{
    public KillCounter(KilledEnemies kills)
        : base("", TextRoles.Value) => Add(new Listener(this, kills));

    private sealed class Listener(KillCounter counter, KilledEnemies kills) : Component
    {
        protected override void OnEnabled()
        {
            Show(kills.Amount);
            kills.Changed += Show;
        }

        protected override void OnDisabled() => kills.Changed -= Show;

        private void Show(int amount) => counter.Text = amount.ToString(CultureInfo.InvariantCulture);
    }
}
