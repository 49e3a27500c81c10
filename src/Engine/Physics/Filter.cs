namespace Brightloom.Engine.Physics;

/// <summary>What a collider is (category bits) and which categories it reacts to (mask).</summary>
internal readonly record struct Filter(uint Category, uint Mask)
{
    public bool Notices(in Filter other) => (Mask & other.Category) != 0;

    public bool Concerns(in Filter other) => ((Mask & other.Category) | (other.Mask & Category)) != 0;
}
