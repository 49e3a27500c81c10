namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>An item on a summoning weapon: where one of its summons will appear.</summary>
public struct MarkerPosition
{
    public Vector2 Value;
}
