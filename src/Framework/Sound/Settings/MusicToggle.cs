namespace Brightloom.Framework.Sound.Settings;

/// <inheritdoc/>
public sealed class MusicToggle() : SoundSettingsToggle(SoundGroup.Music);
