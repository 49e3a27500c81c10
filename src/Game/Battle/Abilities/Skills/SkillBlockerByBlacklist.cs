namespace Brightloom.Vantra.Battle.Abilities.Skills;

/// <summary>Holds back what the configuration names, whatever the player has reached.</summary>
public sealed class SkillBlockerByBlacklist(ISkillBlacklistConfig config) : ISkillBlocker
{
    public bool IsBlocked(SkillType type) => config.BlackList.Contains(type.Id);
}
