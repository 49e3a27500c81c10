/*
 * Identifies the feature whose suspension makes RegisterProvider choose DisabledVibrationService.
 */
using Keystave;

namespace Brightloom.Framework.Vibration;

[AppFeature]
public sealed class VibrationFeature : AppFeature
{
    public override string Id => "feature.vibration";
}
