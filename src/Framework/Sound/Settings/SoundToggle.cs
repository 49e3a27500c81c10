namespace Brightloom.Framework.Sound.Settings;

/// <inheritdoc/>
public sealed class SoundToggle() : SoundSettingsToggle(SoundGroup.Sounds);
