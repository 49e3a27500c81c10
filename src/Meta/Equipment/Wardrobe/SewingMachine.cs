/*
 * An image that animates itself by working out its frame, offset and rotation from the unscaled
 * clock on each update, with no state kept in between.
 */
using System.Numerics;
using Brightloom.Engine.Frame;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>Works at full speed for as long as it is seen.</summary>
internal sealed class SewingMachine : Image
{
    public SewingMachine()
        : base("Wardrobe/machine")
    {
        Add(new Rattling(this));
    }

    private sealed class Rattling(SewingMachine machine) : Component, IUpdated
    {
        private const float StitchesPerSecond = 14;

        public void Update(FrameClock clock)
        {
            // At 3.5 stitches the frame is 1 (7 % 2), the offset about 0 and the rotation -1.2.
            double stitches = clock.UnscaledNow * StitchesPerSecond;
            machine.FrameIndex = (int)(stitches * 2 % 2);
            machine.Offset = new Vector2(0, 5 * MathF.Sin((float)(stitches % 1) * MathF.Tau));
            machine.Rotation = 1.2f * MathF.Sin((float)(stitches / 2 % 1) * MathF.Tau);
        }
    }
}
