using System.Globalization;
using Brightloom.Bench.Harness;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.GradeSkills;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.GradeSkills;
using Brightloom.Vantra.Tools.Screens.Battle;

namespace Brightloom.Bench;

/// <summary>
/// What each start weapon and each full set does to the result of the first night: how many are beaten, and how often a hero
/// falls who doesn't dodge. All are equally strong otherwise.
/// </summary>
internal static class EquipmentBench
{
    /// <summary>What the hero happens to learn matters more than what he wears: only the average over many tells.</summary>
    private const int Nights = 24;

    /// <summary>Steps after which a player has found another cup of tea.</summary>
    private const int TeaPeriod = 57 * 60;

    public static void Run(BenchTable table)
    {
        foreach (SkillType weapon in (SkillType[])[SkillTypes.Dart, SkillTypes.Machete, SkillTypes.Bat, SkillTypes.Pistol, SkillTypes.Shotgun])
        {
            table.Note(weapon.ToString(), Play(weapon, []));
        }

        for (int set = 1; set <= 5; set++)
        {
            table.Note($"all of set {set}, epic", Play(SkillTypes.Dart, SkillsOf(set)));
        }
    }

    private static GradeSkill[] SkillsOf(int set) =>
    [
        .. Enum.GetValues<EquipmentType>()
            .Select(type => new EquipmentItem(EquipmentExtensions.GetIdFor(type, EquipmentGrade.Epic, set), "", null, 1))
            .SelectMany(item => GradeSkillBook.GetDescriptorFor(item).GetActiveSkillsForGrade(item.Grade)),
    ];

    private static string Play(SkillType weapon, GradeSkill[] skills)
    {
        (int Kills, int Falls)[] nights = [.. Enumerable.Range(1, Nights).AsParallel().Select(seed => Play(weapon, skills, (uint)seed))];
        return string.Create(
            CultureInfo.InvariantCulture, $"{nights.Average(night => night.Kills),6:0} beaten {nights.Average(night => night.Falls),6:0.0} falls");
    }

    private static (int Kills, int Falls) Play(SkillType weapon, GradeSkill[] skills, uint seed)
    {
        using var night = new SampleNight("workshop", weapon, skills, seed);
        Template tea = night.Get<DropTemplates>().Get(DropBook.Tea);
        for (int step = 1; !night.IsWon; step++)
        {
            night.Step();
            if (step % TeaPeriod == 0)
            {
                night.World.Add(night.World.Create(tea), LocalTransform.AtPoint(night.World.Of<PlayerData>().Single().Position));
            }
        }

        return (night.Get<KilledEnemies>().Amount, night.Falls);
    }
}
