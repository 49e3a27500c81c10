namespace Brightloom.Vantra.Battle.Show.Wheels;

/// <summary>What the light does at a place of the wheel.</summary>
internal enum SpinLight
{
    /// <summary>It hints at how much will be won.</summary>
    Preview,

    /// <summary>It runs past.</summary>
    Highlight,

    /// <summary>It stays: this wins.</summary>
    Collect,
}

/// <param name="Time">Seconds since the spin began.</param>
internal readonly record struct SpinStep(float Time, int Position, SpinLight Light);

/// <summary>Plans a whole spin in advance, so that whoever is in a hurry can jump to its end.</summary>
internal static class Spin
{
    private const int Rounds = 2;
    private const float ShortestStep = 0.045f;
    private const float LongestStep = 0.27f;

    /// <summary>Seconds for which all hold their breath at a win, if more are to come.</summary>
    private const float Breath = 0.35f;

    /// <param name="count">Of the places.</param>
    /// <param name="won">The places that win.</param>
    public static IReadOnlyList<SpinStep> Plan(int count, IReadOnlyCollection<int> won)
    {
        List<SpinStep> steps = [];
        float time = won.Count switch
        {
            1 => 0,
            <= 3 => ChaseEachOther(steps, count, won.Count),
            _ => FlashInARow(steps, count, won.Count),
        };
        int last = (Rounds * count) + won.Max();
        for (int i = 0; i <= last; i++)
        {
            int position = i % count;
            bool wins = i >= Rounds * count && won.Contains(position);
            steps.Add(new SpinStep(time, position, wins ? SpinLight.Collect : SpinLight.Highlight));
            float share = i / (float)last;
            time += ShortestStep + ((LongestStep - ShortestStep) * share * share * share) + (wins ? Breath : 0);
        }

        return steps;
    }

    /// <summary>Several lights go round once; all but the first go out.</summary>
    private static float ChaseEachOther(List<SpinStep> steps, int count, int lights)
    {
        for (int i = 0; i < count * lights; i++)
        {
            (int step, int light) = Math.DivRem(i, lights);
            steps.Add(new SpinStep(step * ShortestStep * 1.5f, (step + (light * count / lights)) % count, SpinLight.Preview));
        }

        return count * ShortestStep * 1.5f;
    }

    private static float FlashInARow(List<SpinStep> steps, int count, int lights)
    {
        const float Pause = 0.16f;
        for (int i = 0; i < lights; i++)
        {
            steps.Add(new SpinStep(i * Pause, i * count / lights, SpinLight.Preview));
        }

        return (lights + 1) * Pause;
    }
}
