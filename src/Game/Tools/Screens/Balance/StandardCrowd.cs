namespace Brightloom.Vantra.Tools.Screens.Balance;

/// <summary>Against whom skills are compared.</summary>
/// <param name="Creep">The kind, by its name.</param>
/// <param name="Count">As many are on their way to the hero at any time.</param>
public sealed record StandardCrowd(string Name, string Creep, int Count)
{
    public static IReadOnlyList<StandardCrowd> All { get; } =
    [
        new("thin", "round", 15),
        new("dense", "round", 120),
        new("elite", "crowned-needles", 4),
    ];
}
