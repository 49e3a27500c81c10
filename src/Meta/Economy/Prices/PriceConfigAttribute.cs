using Keystave.Json;

namespace Brightloom.Vantra.Meta.Economy.Prices;

/// <summary>On a <see cref="PriceConfig"/>: what its records are called in tables.</summary>
public sealed class PriceConfigAttribute(string id) : IdAttribute(id);
