namespace Brightloom.Engine.Sound;

/// <summary>A sound that may still be in the making on another thread.</summary>
internal sealed class LibrarySound(string name)
{
    private volatile Recording? recording;
    private volatile string? failure;

    public string Name { get; } = name;

    /// <summary>Somebody wants it: it is ready or will soon be.</summary>
    public bool IsAsked { get; set; }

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
