namespace Brightloom.Bench.Ledger;

/// <summary>The nights as the ledger's player plays them: all that it knows of the battle. ./bench balance measures these figures.</summary>
internal static class LedgerNights
{
    /// <summary>
    /// How likely a night is won at a share of the strength that is recommended for it: without help, and with one revival if it
    /// takes one.
    /// </summary>
    private static readonly (double Strength, double Alone, double Revived)[] Wins =
    [
        (0.45, 0, 0), (0.6, 0, 0.03), (0.75, 0.12, 0.45), (0.9, 0.48, 0.79), (1, 0.66, 0.95),
        (1.15, 0.82, 0.96), (1.33, 0.96, 0.99), (1.8, 0.99, 1), (9, 0.99, 1),
    ];

    /// <summary>How many Frays are beaten in each night if it is won.</summary>
    private static readonly int[] Frays = [6900, 10900, 11300, 17000, 14500, 14900, 21500, 17500, 16500, 16000, 13500, 15000];

    /// <summary>How much gold is found in each night if it is won, beside what winning pays.</summary>
    private static readonly int[] Gold = [330, 600, 750, 800, 900, 1070, 1260, 1310, 1480, 1490, 1680, 1720];

    public static double ChanceAlone(double strength) => At(strength, step => step.Alone);

    /// <summary>That who has fallen once still wins.</summary>
    public static double ChanceAfterRevival(double strength)
    {
        double alone = ChanceAlone(strength);
        return alone < 1 ? (At(strength, step => step.Revived) - alone) / (1 - alone) : 1;
    }

    /// <summary>The longer a night lasts, the thicker the crowd.</summary>
    /// <param name="share">Of the night that was played.</param>
    public static int FraysIn(int night, float share) => (int)(Frays[night - 1] * share * share);

    /// <param name="share">Of the night that was played.</param>
    public static int GoldIn(int night, float share) => (int)(Gold[night - 1] * share);

    public static double SecondsOfTimeline(int night) => 60 * night switch { 1 => 6, 2 or 3 => 7.5, _ => 9 };

    /// <summary>With the fights against its bosses.</summary>
    public static double Minutes(int night) => night switch { 1 => 8.5, 2 or 3 => 10, _ => 11.5 };

    private static double At(double strength, Func<(double Strength, double Alone, double Revived), double> chance)
    {
        int above = Math.Max(1, Array.FindIndex(Wins, step => strength < step.Strength));
        ((double Strength, double, double) below, (double Strength, double, double) next) = (Wins[above - 1], Wins[above]);
        return double.Lerp(chance(below), chance(next), Math.Clamp((strength - below.Strength) / (next.Strength - below.Strength), 0, 1));
    }
}
