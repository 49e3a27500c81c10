namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>All bosses with their attacks, each of which is announced.</summary>
public static class BossBook
{
    public static IReadOnlyList<BossKind> All { get; } =
    [
        // Spins so wildly that it can't turn once it has started.
        new("boss_spindle", Size: 5, Thread: "#39C6B3", arms =>
        [
            new RunAtPlayerStateDescription
            {
                PrepareToRunDuration = BossArms.WarningSeconds, Speed = 9, RunDuration = 0.9f, Trail = arms.Trail(8),
            },
        ]),
    ];
}
