using System.Globalization;
using Brightloom.Vantra.Meta.Equipment;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>
/// A goal that pays when it is reached: a <see cref="Mission"/> or an <see cref="Achievement"/>. The
/// <see cref="QuestKinds"/> tells it what the player does.
/// </summary>
public abstract class Quest(QuestConfig config)
{
    private static readonly NumberFormatInfo Numbers = new() { NumberGroupSeparator = "\u202F" };

    /// <summary>It moved. True when that has earned a reward.</summary>
    public event Action<Quest, bool>? Moved;

    public QuestConfig Config => config;

    public virtual string Id => config.Id;

    public int CurrentValue { get; protected set; }

    public abstract int TargetValue { get; }

    public bool IsCompleted => CurrentValue >= TargetValue;

    /// <summary>There is something to be claimed.</summary>
    public abstract bool HasNotClaimedReward { get; }

    /// <summary>It has nothing more to give.</summary>
    public abstract bool IsClaimedAllRewards { get; }

    /// <summary>What it pays next.</summary>
    public abstract IReadOnlyList<Reward> Rewards { get; }

    /// <summary>What is to be done, in the player's language.</summary>
    public string Text => Localize.Key(config.Type, Write(TargetValue), AdditionalParam);

    /// <summary>How far it is.</summary>
    public string Progress => $"{Write(Math.Min(CurrentValue, TargetValue))}/{Write(TargetValue)}";

    /// <summary>The game's day on which it counted last, for those that count days.</summary>
    protected int LastTrackedDay { get; set; }

    /// <summary>What else its text names: a grade, a level or a currency.</summary>
    protected virtual string AdditionalParam =>
        config.CurrencyType is { } currency ? Localize.Key("name_" + CurrencyExt.Factory.TypeOf(currency).Alias)
        : config.LevelToReach > 0 ? $"{config.LevelToReach}"
        : config.EquipmentGrade.Name();

    /// <summary>The player has done so much more of it.</summary>
    public abstract void Add(int amount);

    /// <summary>The player has so much of it now.</summary>
    public abstract void Measure(int value);

    public void CountDay(int day)
    {
        if (LastTrackedDay != day)
        {
            LastTrackedDay = day;
            Add(1);
        }
    }

    /// <summary>The reward is on its way to the player.</summary>
    internal abstract void Claim();

    protected void OnMoved(bool hasEarned) => Moved.Raise(this, hasEarned);

    /// <summary>With small gaps between the thousands, which every language understands.</summary>
    private static string Write(int number) => number.ToString("#,0", Numbers);
}

/// <summary>What all quests have in their tables.</summary>
public abstract class QuestConfig
{
    /// <summary>One of the kinds of the <see cref="QuestKinds"/>; also the key of its text.</summary>
    public string Type { get; set; } = "";

    public string Id { get; set; } = "";

    /// <summary>For kinds that count equipment of at least this grade.</summary>
    public EquipmentGrade EquipmentGrade { get; set; }

    /// <summary>For kinds that count equipment of at least this level.</summary>
    public int LevelToReach { get; set; }

    /// <summary>For kinds that count a currency.</summary>
    public string? CurrencyType { get; set; }
}
