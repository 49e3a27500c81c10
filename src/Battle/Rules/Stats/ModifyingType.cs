namespace Brightloom.Vantra.Battle.Rules.Stats;

public enum ModifyingType
{
    /// <summary>The changer's value takes the place of the one it gave before.</summary>
    Replace,

    /// <summary>It is added to the one the changer gave before.</summary>
    Add,
}
