namespace Brightloom.Vantra.Meta.Energy;

public sealed class EnergySaveData : SaveComponent
{
    public override string Name => "Energy";

    public int Value { get; set => field = Math.Max(0, value); }

    /// <summary><see cref="DateTime.MaxValue"/> when no point was on its way.</summary>
    public DateTime NextRestoreTime { get; set; } = DateTime.MaxValue;
}
