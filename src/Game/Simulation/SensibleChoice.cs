using Brightloom.Engine.Maths;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Simulation;

/// <summary>
/// Chooses skills as a player who knows the game a little: evolutions at once, few weapons but good ones, and whatever they
/// evolve with.
/// </summary>
internal sealed class SensibleChoice(PlayerSkills skills, AvailableSkills available, BattleRandom random) : ISkillsSelectorHandler
{
    private const int EnoughWeapons = 4;
    private Rng rng = random.Next();

    public Task<Skill?> SelectSkill(IReadOnlyList<Skill> offer, IReadOnlyList<Skill> alternative) =>
        Task.FromResult<Skill?>(offer.MaxBy(skill => WorthOf(skill) + rng.NextFloat(0, 4)));

    private float WorthOf(Skill skill)
    {
        SkillType type = skill.Type;
        bool isPartner = available.PartnersOf(type).Any(partner => skills.LevelOf(partner) > 0);
        return type.IsEvolution ? 100
            : type.IsActive && skill.Level > 1 ? 3 + skill.Level
            : type.IsActive ? skills.Owned.Count(owned => owned.Type.IsActive) < EnoughWeapons ? 6 : 3
            : isPartner && skill.Level == 1 ? 6
            : type == SkillTypes.IncreaseAttack || type == SkillTypes.ReduceCooldown || type == SkillTypes.UpdateMaxHp || type == SkillTypes.ReduceEnemyDamage ? 5
            : 2;
    }
}
