/*
 * Adds up the passive grade bonuses of the worn items, one sum for attack and one for health.
 * Nothing is cached, so each call of ProvideCurrent walks the outfit again. The outfit's events
 * are passed on as stats events, which tell listeners when to ask anew.
 */
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Meta.Equipment.GradeSkills;

/// <summary>The bonuses to attack and health that the grades of all worn items give.</summary>
[Install]
internal sealed class OutfitPassiveGradeSkillsStatsProvider : IPlayerStatsProvider
{
    private readonly IOutfit outfit;

    public OutfitPassiveGradeSkillsStatsProvider(IOutfit outfit, IOutfitEventsEmitter events)
    {
        this.outfit = outfit;
        events.OutfitChanging += () => StatsUpdating.Raise();
        events.ItemPutOn += _ => StatsUpdated.Raise();
        events.ItemTakenOff += _ => StatsUpdated.Raise();
    }

    public event Action? StatsUpdating;

    public event Action? StatsUpdated;

    public CombinedPlayerStats ProvideCurrent() =>
        new(AttackModifier: Sum(PlayerStatsType.Attack), HealthModifier: Sum(PlayerStatsType.Health));

    /// <summary>
    /// Lower grades count too: a legendary weapon from the book gives 3 + 5 + 10 = 18 to attack and
    /// nothing to health.
    /// </summary>
    private int Sum(PlayerStatsType type) => outfit.GetAll()
        .SelectMany(item => GradeSkillBook.GetDescriptorFor(item).GetModifiersForGrade(item.Grade))
        .Where(modifier => modifier.Type == type)
        .Sum(modifier => modifier.Value);
}
