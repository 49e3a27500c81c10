using Keystave.Modules;

namespace Brightloom.Framework.Vibration;

/// <summary>On the <see cref="IVibrationService"/> of this build; the last one found is used.</summary>
public sealed class VibrationServiceAttribute : KeystaveAttribute;
