/*
 * Walks through the creeps, bosses, skills, nights and episodes that the game declares and looks
 * for the pictures, sounds, texts and table rows that they need. The one test drives it: the Check
 * methods follow one piece of content each and pass what they find to the Need methods. These
 * don't fail at once but add a sentence to the shared list of what is missing. The last assertion
 * shows that list, so one run names the gaps together.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Waves;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Style.Audio;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Content;

/// <summary>Tells whoever adds an enemy, a weapon or a night what is still missing. Most of it the game would do without, and wrongly.</summary>
public sealed class MissingPiecesTests
{
    /// <summary>From this size on a creep needs more room than the one cell that it has by itself.</summary>
    private const float Large = 1.8f;

    /// <summary>
    /// Static because the initializer of texts reads it through RowsOf, and a field initializer
    /// can't use instance members.
    /// </summary>
    private static readonly ResourceFiles Resources = new(ResourceFiles.FindFolder());
    private readonly LocalConfigLoader configs = new(Resources);
    /// <summary>
    /// The keys stand in the first column. A set makes the many lookups in NeedText cheap.
    /// </summary>
    private readonly HashSet<string> texts = [.. RowsOf(LocalizationLoader.Table).Select(row => row[0])];
    private readonly SoundTable sounds = new(Resources);
    private readonly List<string> missing = [];

    [Fact]
    public void Every_enemy_every_weapon_and_every_night_is_complete()
    {
        string[] strong = [.. ((EnemyParametersConfig)configs.Load<IEnemyParametersConfig>()).Overrides.Keys];
        string[] enemies = [.. Creeps.All.Select(kind => kind.Name), .. BossBook.All.Select(kind => kind.Name), Fence.Name];
        foreach (string name in enemies)
        {
            Need(strong.Contains(name), $"{name} has no line in Configs/enemy_parameters.json.");
        }

        // The opposite direction: names in either table that no creep, boss or fence bears.
        // Skip(1) drops the header, and Except also removes duplicates, so a name that stands in
        // both tables is told once.
        foreach (string name in strong.Concat(RowsOf("Configs/creeps_data.csv").Skip(1).Select(row => row[0])).Except(enemies))
        {
            Need(false, $"Nobody is called {name}, who stands in Configs/enemy_parameters.json or creeps_data.csv.");
        }

        foreach (CreepKind kind in Creeps.All)
        {
            CheckCreep(kind);
        }

        foreach (BossKind kind in BossBook.All)
        {
            // The picture of boss_x is looked for at Art/Bosses/x.svg, while its text key on the
            // next line keeps the whole name.
            NeedPicture(kind.Name, kind.Name.Replace("boss_", "Bosses/"));
            NeedText(kind.Name, kind.Name);
        }

        foreach (SkillTable skill in SkillBook.All)
        {
            // Levels that aren't a WeaponDesign are passed over. Complaints name the skill's id,
            // not the level.
            skill.Levels.OfType<WeaponDesign>().ToList().ForEach(weapon => CheckWeapon(skill.Type.Id, weapon));
        }

        foreach (Night night in Nights.All)
        {
            NeedPicture(night.Land.Name, "Arena/" + night.Look.Cloth);
            NeedPicture(night.Land.Name, "Arena/marks-" + night.Look.Cloth);
            NeedRow(night.Land.Name, "difficulty_mod");
        }

        foreach ((string night, IStageCompoundConfig tables) in configs.LoadAll<IStageCompoundConfig>().GetAllWithKeys())
        {
            CheckSummons(night, tables);
        }

        foreach (IEpisodeInfo episode in configs.Load<IStagesProgressionConfig>().AllStages())
        {
            CheckEpisode(episode);
        }

        // Levels of one skill often lack the same thing and complain in the same words, hence
        // Distinct.
        Assert.True(missing.Count == 0, string.Join('\n', missing.Distinct()));
    }

    private void CheckCreep(CreepKind kind)
    {
        ICreepsConfig rooms = configs.Load<ICreepsConfig>();
        NeedPicture(kind.Name, kind.Picture);
        // Reads as "if it flies, the grid must be ignored": a creep that doesn't fly passes
        // without a look at the table.
        Need(!kind.Flies || rooms.IgnoresGrid(kind.Name), $"{kind.Name} flies and has no row in Configs/creeps_data.csv whose IgnoreGrid is True.");
        // A creep of size 1.8 or more must have bounds other than one cell by one. At 1.7 the
        // first half is already true, and the bounds aren't asked for.
        Need(
            kind.Size < Large || rooms.GetBoundsFor(kind.Name) != new SpawnableBounds(1, 1),
            $"{kind.Name} is large and has no row in Configs/creeps_data.csv whose Bounds say how many cells it takes.");
        CheckWeapon(kind.Name, kind.Weapon);
    }

    /// <summary>
    /// Calls CheckShot, which calls back here, since a shot can carry a weapon and end in further
    /// shots. The walk stops at a null weapon and at a shot without ends, so a design that
    /// contained itself would never come to an end.
    /// </summary>
    private void CheckWeapon(string whose, WeaponDesign? weapon)
    {
        if (weapon is not null)
        {
            NeedSound(whose, weapon.Sound);
            CheckShot(whose, weapon.Shot);
            CheckWeapon(whose, weapon.Surprise);
        }
    }

    private void CheckShot(string whose, ShotDesign shot)
    {
        NeedPicture(whose, shot.Picture);
        CheckWeapon(whose, shot.Weapon);
        foreach (EndDesign end in shot.Ends)
        {
            NeedSound(whose, end.Sound);
            CheckShot(whose, end.Shot);
        }
    }

    private void CheckSummons(string night, IStageCompoundConfig tables)
    {
        OrderedDictionary<string, SummonerOverrides[]> summons = tables.SummonConfig.ProvideOverrides();
        // Creeps that appear in no wave of this night are left out, so its table needn't say whom
        // they call.
        foreach (CreepKind kind in Creeps.All.Where(kind => tables.StageConfig.Values.Exists(wave => wave.CreepId == kind.Name)))
        {
            // A creep that calls nobody passes at once. For one that does, a night without an
            // entry yields an empty list, Any is false on it, and the complaint follows.
            Need(
                kind.Summons is not { } calls || summons.GetValueOrDefault(kind.Name, []).Any(entry => entry.SummonName == calls.Creep),
                $"{kind.Name} calls a {kind.Summons?.Creep} that has no row under SummonConfig in Configs/ep_{night}.csv.");
        }
    }

    private void CheckEpisode(IEpisodeInfo episode)
    {
        // Episodes and nights are joined by name alone: the land's name must equal the episode's
        // id to the letter.
        Need(Nights.All.Any(night => night.Land.Name == episode.Id), $"{episode.Id} has no land in Nights.cs.");
        NeedPicture(episode.Id, "Episodes/" + episode.Id);
        NeedText(episode.Id, episode.Id);
        NeedText(episode.Id, "info_" + episode.Id);
        Need(configs.Load<IStageRewardConfig>().GetRewardData(episode.Number).GoldFull > 0, $"{episode.Id} pays nothing in Configs/episodes_rewards.csv.");
        foreach (string table in new[] { "trials", "trials_rewards", "trials_bosses" })
        {
            NeedRow(episode.Id, table);
        }
    }

    private void NeedPicture(string whose, string picture) => Need(Resources.Has($"Art/{picture}.svg"), $"{whose} has no picture Art/{picture}.svg.");

    private void NeedText(string whose, string key) => Need(texts.Contains(key), $"{whose} has no text \"{key}\" in Lexicard.csv.");

    /// <summary>
    /// A null sound means a design without one and passes. A sound called x has to be in the table
    /// as weapon.x.
    /// </summary>
    private void NeedSound(string whose, string? sound) =>
        Need(sound is null || sounds.Sounds.ContainsKey("weapon." + sound), $"{whose} has no sound \"weapon.{sound}\" in SoundTable.json.");

    /// <summary>
    /// The name may stand in any column but must fill its cell: a search for episode.1 doesn't find
    /// a row with episode.10.
    /// </summary>
    private void NeedRow(string whose, string table) =>
        Need(RowsOf($"Configs/{table}.csv").Exists(row => row.Contains(whose)), $"{whose} has no row in Configs/{table}.csv.");

    private void Need(bool isThere, string complaint)
    {
        if (!isThere)
        {
            missing.Add(complaint);
        }
    }

    /// <summary>
    /// Table.Read asserts that the table is whole, so a broken file fails the test on the spot,
    /// before the collected complaints are shown.
    /// </summary>
    private static List<string[]> RowsOf(string table) => Table.Read(table, Resources.ReadText(table));
}
