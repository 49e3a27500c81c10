/*
 * Tells a lasting vibration, the enum's default value, from a momentary one.
 */
namespace Brightloom.Framework.Vibration;

public enum HapticPattern
{
    Continuous,
    Transient,
}
