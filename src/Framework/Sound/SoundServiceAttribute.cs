using Keystave.Modules;

namespace Brightloom.Framework.Sound;

/// <summary>On the one <see cref="ISoundService"/> of the game.</summary>
public sealed class SoundServiceAttribute : KeystaveAttribute;
