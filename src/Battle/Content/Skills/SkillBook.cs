namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>Every skill that does something, with all its levels. What isn't in here is not offered.</summary>
internal static class SkillBook
{
    public static IReadOnlyList<SkillTable> All { get; } =
    [
        .. Weapons.All,
        .. ThrownSkills.All,
        .. CompanionSkills.All,
        .. BurstingSkills.All,
        .. Passives.All,
    ];
}
