namespace Brightloom.Vantra.Meta.Progression.BattleStart;

/// <summary>Lets the player into one battle.</summary>
public sealed class BattleTicket : IPurchasable;
