using System.Globalization;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Shows how many enemies have been beaten.</summary>
public sealed class KillCounter : Label
{
    /// <summary>Seconds between two numbers: in a great crowd somebody falls in each frame, and nobody could read that.</summary>
    private const double Period = 0.1;

    public KillCounter(KilledEnemies kills)
        : base("0", TextRoles.Value) => Add(new Follower(this, kills));

    private sealed class Follower(KillCounter counter, KilledEnemies kills) : Component, IUpdated
    {
        private int shown;
        private double next;

        public void Update(FrameClock clock)
        {
            if (kills.Amount == shown || clock.Now < next)
            {
                return;
            }

            shown = kills.Amount;
            next = clock.Now + Period;
            counter.Text = shown.ToString(CultureInfo.InvariantCulture);
        }
    }
}
