namespace Brightloom.Engine.Sound;

/// <summary>A sound that may still be in the making on another thread.</summary>
internal sealed class LibrarySound(string name)
{
    private volatile Recording? recording;
    private volatile string? failure;

    public string Name { get; } = name;

    public Recording? Recording
    {
        get => recording;
        set => recording = value;
    }

    /// <summary>Why there will never be a recording.</summary>
    public string? Failure
    {
        get => failure;
        set => failure = value;
    }
}
