namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>What the hero has picked up in this run.</summary>
public sealed class DropStageStatistics(IGameStageDirector director) : IDropProcessListener
{
    private readonly Dictionary<Type, int> amounts = [];
    private readonly List<float> bombPickupTimes = [];

    /// <summary>Seconds of the timeline; also of those that are counted nowhere else.</summary>
    public IReadOnlyList<float> BombPickupTimes => bombPickupTimes;

    public int TotalDropFromChest { get; private set; }

    public int GetAmountOf<T>()
        where T : IDrop => amounts.GetValueOrDefault(typeof(T));

    public void OnDropProcess(IDrop drop, bool ignoreByStatistic)
    {
        if (drop is BombDroppable)
        {
            bombPickupTimes.Add(director.Time);
        }

        if (!ignoreByStatistic)
        {
            amounts[drop.GetType()] = amounts.GetValueOrDefault(drop.GetType()) + 1;
            TotalDropFromChest += drop is IBoxDrop ? 1 : 0;
        }
    }
}
