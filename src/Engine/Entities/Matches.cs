namespace Brightloom.Engine.Entities;

/// <summary>The slots that match a query among 64 neighbours, one bit each. None are left when there are no bits.</summary>
internal readonly record struct Matches(int Word, ulong Bits);
