namespace Brightloom.Vantra.Meta.Progression;

public sealed class EpisodesProgressionSaveData : SaveComponent
{
    public override string Name => "MainProgression";

    /// <summary>The number of the last opened episode.</summary>
    public int Stage { get; set => field = Math.Max(1, value); } = 1;

    /// <summary>How long the player has survived there.</summary>
    public int Seconds { get; set; }

    /// <summary>The number of the earlier episode that the player wants to play again.</summary>
    public int? Selected { get; set; }
}
