namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Ends by itself, without leaving anything behind.</summary>
public struct EntityLifetime(float seconds)
{
    /// <summary>Seconds left.</summary>
    public float Value = seconds;

    /// <summary>By this factor it lives longer.</summary>
    public float Modifier = 1;
}
