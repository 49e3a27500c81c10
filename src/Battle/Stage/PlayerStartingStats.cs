namespace Brightloom.Vantra.Battle.Stage;

/// <summary>How strong the hero of the next run is. Whoever starts the run says so; what is left out is as the hero has it by himself.</summary>
public sealed class PlayerStartingStats
{
    public int? Attack { get; set; }

    public float? Hp { get; set; }

    public int? Def { get; set; }

    /// <summary>Points that he gets on top of all that heals him at once.</summary>
    public int AdditionalHeal { get; set; }
}
