namespace Brightloom.Engine.Sound;

/// <summary>The sound device of a machine that has none, and of a game without a window.</summary>
public sealed class SilentSound : ISoundDevice
{
    public float MasterVolume { get; set; } = 1;

    public IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false) => null;

    public void Update()
    {
    }
}
