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

    private static readonly SkillType[] Weapons = [SkillTypes.Dart, SkillTypes.Machete, SkillTypes.Bat, SkillTypes.Pistol, SkillTypes.Shotgun];

    public static void Run(BenchTable table)
    {
        ILookup<int, EquippedNight> played = AllCores.Run<EquippedNight>("skills").ToLookup(night => night.Outfit);
        for (int outfit = 0; outfit < Weapons.Length + EquipmentExtensions.Sets; outfit++)
        {
            string name = outfit < Weapons.Length ? Weapons[outfit].ToString() : $"all of set {outfit - Weapons.Length + 1}, epic";
            table.Note(name, string.Create(
                CultureInfo.InvariantCulture,
                $"{played[outfit].Average(night => night.Kills),6:0} beaten {played[outfit].Average(night => night.Falls),6:0.0} falls"));
        }
    }

    public static void PlayShare(int share, int of) =>
        AllCores.DoShare((Weapons.Length + EquipmentExtensions.Sets) * Nights, share, of, night => Play(night / Nights, (uint)(night % Nights) + 1));

    private static GradeSkill[] SkillsOf(int set) =>
    [
        .. Enum.GetValues<EquipmentType>()
            .Select(type => new EquipmentItem(EquipmentExtensions.GetIdFor(type, EquipmentGrade.Epic, set), "", null, 1))
            .SelectMany(item => GradeSkillBook.GetDescriptorFor(item).GetActiveSkillsForGrade(item.Grade)),
    ];

    /// <param name="outfit">First each weapon without equipment, then each set.</param>
    private static EquippedNight Play(int outfit, uint seed)
    {
        using SampleNight night = outfit < Weapons.Length
            ? new("workshop", Weapons[outfit], [], seed)
            : new("workshop", SkillTypes.Dart, SkillsOf(outfit - Weapons.Length + 1), seed);
        Template tea = night.Get<DropTemplates>().Get(DropBook.Tea);
        for (int step = 1; !night.IsWon; step++)
        {
            night.Step();
            if (step % TeaPeriod == 0)
            {
                night.World.Add(night.World.Create(tea), LocalTransform.AtPoint(night.World.Of<PlayerData>().Single().Position));
            }
        }

        return new EquippedNight(outfit, night.Get<KilledEnemies>().Amount, night.Falls);
    }

    public sealed record EquippedNight(int Outfit, int Kills, int Falls);
}
