using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Shows where the thumb pulls the hero: it appears under the press and rests at the lower edge otherwise.</summary>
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

        public void LateUpdate(FrameClock clock)
        {
            Steering now = steering.Count > 0 ? steering.Single() : default;
            Canvas canvas = joystick.Canvas!;
            bool isThumb = now is { IsHeld: true, IsByKeys: false };
            Vector2 middle = isThumb
                ? now.Start / canvas.Ui.Screen.Density
                : new Vector2(canvas.Size.X / 2, canvas.Size.Y - RestAboveEdge);
            joystick.Offset = middle - new Vector2(BaseSize / 2);
            joystick.Opacity = isThumb ? 1 : 0.3f;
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
