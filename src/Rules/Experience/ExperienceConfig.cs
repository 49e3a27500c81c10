using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Vantra.Battle.Rules.Experience;

/// <summary>How much experience each level of a run takes.</summary>
public sealed class ExperienceConfig(ResourceFiles resources) : DataAsset(resources)
{
    public float Coefficient { get; init; }

    public float K { get; init; }

    /// <summary>From the level before to this one.</summary>
    public float GetNeeded(int level) =>
        (int)Math.Round((double)((Coefficient * (float)Math.Pow(level, K)) - Coefficient), MidpointRounding.ToEven);
}
