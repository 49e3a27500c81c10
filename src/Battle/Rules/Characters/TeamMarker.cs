namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Which side a character, weapon or shot is on. Who has none neither hurts nor is hurt by contact.</summary>
public struct TeamMarker
{
    public TeamId TeamId;
}
