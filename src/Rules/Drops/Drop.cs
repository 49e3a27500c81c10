namespace Brightloom.Vantra.Battle.Rules.Drops;

/// <summary>Lies in the arena until the hero picks it up.</summary>
public struct Drop
{
    public IDrop Kind;

    public static IDrop KindOf(Template template) => template.TryGet(out Drop drop) ? drop.Kind : throw new ArgumentException($"{template} is no drop.");
}

/// <summary>What somebody can leave behind. What it does for the hero says the <see cref="TypedDropProcessor{T}"/> of its kind.</summary>
public interface IDrop;

/// <summary>Comes out of a box.</summary>
public interface IBoxDrop : IDrop;

/// <summary>Is left by bosses; a trial can forbid it.</summary>
public interface IBossDrop : IDrop;

public sealed record ExperienceDroppable(int Experience) : IDrop;

public sealed record GoldDroppable(int Amount) : IBoxDrop;

/// <param name="PercentToAdd">Of the hero's full health.</param>
public sealed record HealDroppable(int PercentToAdd) : IBoxDrop;

/// <summary>Calls all experience that lies in the arena.</summary>
public sealed record MagnetDroppable : IBoxDrop;

/// <summary>Goes off where the hero stands.</summary>
public sealed record BombDroppable : IBoxDrop;

/// <summary>Designs for equipment.</summary>
public sealed record DraftDroppable(int Amount) : IBossDrop;

/// <summary>Equipment of which the end of the run tells what it is.</summary>
public sealed record RandomEquipDroppable(int Amount) : IBossDrop;

/// <summary>A wheel of fortune.</summary>
public sealed record SkillBoxDroppable : IDrop;

/// <summary>A gold chest.</summary>
public sealed record GoldBoxDroppable : IDrop;

/// <summary>On a drop that the run's statistics leave out.</summary>
public struct IgnoreByStatistic;

/// <summary>Leads from what somebody leaves behind to how it lies in the arena.</summary>
public interface IDropTemplates
{
    Template Draft { get; }

    Template RandomEquip { get; }

    Template SkillBox { get; }

    Template GoldBox { get; }

    /// <summary>Appears where a <see cref="BombDroppable"/> goes off.</summary>
    Template Explosion { get; }

    Template Get(ExpDropType bead);

    Template Get(BoxDropType content);
}
