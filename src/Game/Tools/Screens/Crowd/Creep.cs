namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>How a creep of the sample crowd looks and walks.</summary>
internal struct Creep
{
    public int Kind;
    public float Speed;

    /// <summary>Seconds by which its steps differ from those of the others.</summary>
    public float Phase;
}
