/*
 * Checks the skills that equipment gains with its grade, from the lobby through the fight to the
 * texts that describe them. The first test reads attack and active skills off a worn item, the
 * second carries a weapon into a battle and counts what arrives there. The last walks the skill
 * book and compares the numbers in each skill's definition with those in its localized text, with
 * NumbersOf deciding which numbers a text has to name and in which order.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Battle.Rules.GradeSkills;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Stats;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.GradeSkills;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tests.Content;

namespace Brightloom.Vantra.Tests.Meta.Equipment;

public sealed partial class GradeSkillsTests
{
    /// <summary>
    /// The item's 90 and the hero's own 10 make 100, so what lies above that comes from the grades,
    /// and the bonuses of lower grades stay in: 103 at good, 108 at exc2, 118 at leg1. The last
    /// column shows the active skills, lowest grade first; wp.007 has none and adds nothing.
    /// </summary>
    [Theory]
    [InlineData("norm.wp.002", 100, "")]
    [InlineData("good.wp.002", 103, "")]
    [InlineData("bttr.wp.002", 103, "10")]
    [InlineData("exc2.wp.002", 108, "10")]
    [InlineData("epc0.wp.002", 108, "10 SpawnOnce")]
    [InlineData("epc0.nc.002", 108, "-15")]
    [InlineData("leg1.wp.002", 118, "10 SpawnOnce")]
    [InlineData("leg1.wp.007", 100, "")]
    public void A_grade_adds_its_own_and_keeps_what_the_lower_ones_gave(string id, int attack, string active)
    {
        using var lobby = new TestLobby();
        ((EquipmentStatsConfig)lobby.Resolve<IEquipmentStatsConfig>()).Add(id, 90);
        IEquipmentItem item = lobby.Resolve<IEquipmentFactory>().Prepare(id, 1);
        lobby.Resolve<IOutfit>().PutOn(item);

        Assert.Equal(attack, lobby.Resolve<IPlayerStatsGetter>().Attack);
        IEnumerable<GradeSkill> skills = GradeSkillBook.GetDescriptorFor(item).GetActiveSkillsForGrade(item.Grade);
        // The first process stands for the whole skill: its percentage if it changes a modifier,
        // otherwise the name of its type.
        Assert.Equal(active, string.Join(' ', skills.Select(skill => skill.Processes[0] is ChangeModifier change ? $"{change.Percent}" : skill.Processes[0].GetType().Name)));
    }

    [Theory]
    [InlineData(null, "Dart", 0)]
    [InlineData("epc0.wp.001", "Dart", 2)]
    [InlineData("norm.wp.004", "Pistol", 0)]
    [InlineData("bttr.wp.101", "GradedBlade", 1)]
    public void The_hero_takes_what_he_wears_into_the_fight(string? weapon, string skill, int gradeSkills)
    {
        using var game = new TestGame();
        game.WaitForLobby();
        if (weapon is not null)
        {
            // The weapon has to be on before Fight, since the battle takes over the outfit as it
            // is then. Without one, the hero fights with Dart.
            game.Resolve<IOutfit>().PutOn(game.Resolve<IEquipmentFactory>().Prepare(weapon, 1));
        }

        game.Fight();

        Assert.Equal([skill], game.Resolve<PlayerSkills>().Owned.Select(owned => owned.Type.Id));
        // Each active skill of the weapon's grade becomes one state in the world: two for epc0,
        // one for bttr.
        Assert.Equal(gradeSkills, game.Resolve<World>().Of<GradeSkillState>().Count);
    }

    [Fact]
    public void Every_skill_has_a_text_that_names_its_numbers_in_every_language()
    {
        string table = new ResourceFiles(ResourceFiles.FindFolder()).ReadText(LocalizationLoader.Table);
        // The first cell of a row is the key and each later one a language. A key that occurs
        // twice makes ToDictionary throw.
        Dictionary<string, string[]> texts = Table.Read(LocalizationLoader.Table, table).ToDictionary(line => line[0]);
        // Ids of one grade are enough, because the descriptor found for an item holds the entries
        // of its other grades as well. Set 101 is not among the listed ids and is added by hand.
        foreach (string id in new EquipmentRegistry().GetEquipmentIdsByPattern("leg0.*.*").Append("leg0.wp.101"))
        {
            GradeSkillsDescriptor descriptor = GradeSkillBook.GetDescriptorFor(new EquipmentItem(id, "", null, 1));
            foreach (GradeSkillDescriptor entry in descriptor.Grades.Where(entry => entry.Active is not null))
            {
                string key = $"gradeskill_{entry.Grade.Shortcut()}.{descriptor.Model}";
                string numbers = string.Join(' ', NumbersOf(entry.Active!));
                // The numbers must appear in the same order in every language. The key stands on
                // both sides so that a failure tells which text is wrong.
                Assert.All(texts[key].Skip(1), text => Assert.Equal($"{key} {numbers}", $"{key} {string.Join(' ', Number().Matches(text))}"));
            }
        }
    }

    /// <summary>
    /// Collects the numbers in the order the text must follow: start conditions, then effects, then
    /// the duration. A skill that can always start gives its cooldown instead of a condition. A
    /// shield with no hits is described by its time, and a spawn period of one second or less is
    /// not mentioned. A kind that isn't listed here adds nothing, so a new one with a number in its
    /// text needs its own case.
    /// </summary>
    private static IEnumerable<string> NumbersOf(GradeSkill skill)
    {
        // Drops in percent are stored as negative but compared without the sign, as the pattern
        // below finds digits alone: -15 has to read 15.
        IEnumerable<float> numbers =
        [
            .. skill.StartConditions.SelectMany(condition => condition switch
            {
                EnemyKilled killed => [killed.Amount],
                PlayerMoving moving => [moving.Seconds],
                Always when skill.Cooldown is { } period => [period],
                _ => Array.Empty<float>(),
            }),
            .. skill.OnStart.Concat(skill.Processes).SelectMany(process => process switch
            {
                ChangeModifier { Type: ModifierType.CritMultiplier } => [], // "Triple".
                ChangeModifier change => [MathF.Abs(change.Percent)],
                HealPlayer heal => [heal.Percent],
                HealConstantly heal => [heal.PercentPerSecond],
                HealPercentPeriodically heal => [heal.Percent, heal.Period],
                AddRevive life => [life.HpToRestore],
                AddShield { Shield.Hits: 0 } some => [some.Shield.TimeBeforeDestruction],
                AddShield some => [some.Shield.Hits],
                SpawnPeriodically { Period: > 1 } some => [some.Period],
                _ => Array.Empty<float>(),
            }),
            .. skill.EndConditions.OfType<TimePassed>().Select(condition => condition.Seconds),
        ];
        // The numbers need to be whole. One such as 2.5 would be found in the text as 2 and 5 and
        // wouldn't match.
        return numbers.Select(number => number.ToString(CultureInfo.InvariantCulture));
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
