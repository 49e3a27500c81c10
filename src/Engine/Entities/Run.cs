namespace Brightloom.Engine.Entities;

/// <summary>Neighbouring entities that all match a query; <see cref="Components{T}"/> gives a span for it.</summary>
public readonly record struct Run
{
    internal Run(int start, int length)
    {
        Start = start;
        Length = length;
    }

    public int Length { get; }

    internal int Start { get; }
}
