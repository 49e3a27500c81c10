using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Vantra.Battle.Show.Controls;

/// <summary>
/// Shows where the thumb pulls the hero: it appears under the press. Before the first one it rests at the lower edge, as an
/// invitation.
/// </summary>
public sealed class VirtualJoystick : Element
{
    private const float BaseSize = 320;

    public VirtualJoystick(World world)
        : base("Joystick")
    {
        Width = BaseSize;
        Height = BaseSize;
        Anchor = At.TopLeft;
        BlocksInput = false;
        var stick = new Image("Ui/stick", 140);
        Attach(new Image("Ui/stick-base", BaseSize));
        Attach(stick);
        Add(new Motion(this, stick, world.Of<Steering>()));
    }

    private sealed class Motion(VirtualJoystick joystick, Image stick, Components<Steering> steering) : Component, ILateUpdated
    {
        /// <summary>How far the stick leaves the middle, in design units.</summary>
        private const float Radius = 110;

        /// <summary>The share of the remaining way that the stick goes in a second.</summary>
        private const float StickSpeed = 20;

        private const float RestAboveEdge = 300;
        private const float FadeSeconds = 0.25f;

        private float invitation = 0.3f;
        private Vector2 middle;

        public void LateUpdate(FrameClock clock)
        {
            Steering now = steering.Count > 0 ? steering.Single() : default;
            Canvas canvas = joystick.Canvas!;
            bool isThumb = now is { IsHeld: true, IsByKeys: false };
            if (isThumb)
            {
                middle = now.Start / canvas.Ui.Screen.Density;
            }
            else if (invitation > 0)
            {
                middle = new Vector2(canvas.Size.X / 2, canvas.Size.Y - RestAboveEdge);
            }

            joystick.Offset = middle - new Vector2(BaseSize / 2);
            invitation = now.IsHeld ? 0 : invitation;
            joystick.Opacity = isThumb ? 1 : Math.Max(invitation, joystick.Opacity - (clock.UnscaledDelta / FadeSeconds));
            if (!now.IsHeld)
            {
                stick.Offset = Vector2.Zero;
                return;
            }

            Vector2 pull = (now.Now - now.Start) / canvas.Ui.Screen.Density;
            Vector2 target = pull * Math.Min(Radius / Math.Max(pull.Length(), 1), 1);
            stick.Offset += (target - stick.Offset) * Math.Min(clock.UnscaledDelta * StickSpeed, 1);
        }
    }
}
