namespace Brightloom.Engine.Ui.Layout;

/// <summary>One place in a row or column, along its direction.</summary>
internal struct Slot
{
    /// <summary>The length it would like, with its margins.</summary>
    public float Wish;

    /// <summary>Its share of what is left; 0 takes nothing.</summary>
    public float Grows;

    /// <summary>It can do with less when there isn't enough.</summary>
    public bool Yields;

    public float Start;
    public float Length;
}
