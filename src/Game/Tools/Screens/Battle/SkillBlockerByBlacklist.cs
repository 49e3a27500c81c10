using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Outside the game there are no episodes that would set skills free.</summary>
internal sealed class SkillBlockerByBlacklist(ISkillBlacklistConfig config) : ISkillBlocker
{
    public bool IsBlocked(SkillType type) => config.BlackList.Contains(type.Id);
}
