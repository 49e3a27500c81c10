/*
 * Checks what testers can do from the debug panel in a night: change the hero's values and skills,
 * limit the skills on offer, and export a table of damage. Most tests start a fight, open the
 * panel through the window builder and click controls found by type and position, also on pages
 * that are not on show. Skills and values are then read from the battle's own services and entity
 * world, and the exported table from its file.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Cards;
using Brightloom.Vantra.Stage;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tools.StageDebug;
using Brightloom.Vantra.Tools.Table;

namespace Brightloom.Vantra.Tests.Tools;

public sealed class StageDebugPanelTests
{
    [Fact]
    public void What_a_tester_sets_in_a_night_holds_when_the_panel_closes()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        var skills = game.Resolve<PlayerSkills>();
        var world = game.Resolve<World>();
        Entity hero = world.Of<PlayerTag>().Only();
        StageDebugPanel panel = game.Resolve<IWindowBuilder>().Open<StageDebugPanel>();

        // The third row of the first page is his defence, the fourth his attack.
        panel.Object.FindBelow<CharStatsDebugView>()[0].FindBelow<ActionButton>()[7].Click();
        ActiveSkillsDebugView learned = panel.Object.FindBelow<ActiveSkillsDebugView>(includeInactive: true)[0];
        Tap(learned, SkillTypes.Bat);
        Tap(learned, SkillTypes.Bat);
        Tap(learned, SkillTypes.Drill);
        DebugAllowedSkillsView allowed = panel.Object.FindBelow<DebugAllowedSkillsView>(includeInactive: true)[0];
        Assert.Single(allowed.FindBelow<ActionButton>(includeInactive: true), button => button.Label?.Text == "None").Click();
        Tap(allowed, SkillTypes.DrillEvo);
        // Nothing has reached the hero yet: the choices are applied when the panel closes, and
        // then take the place of Dart.
        Assert.Equal([new Skill(SkillTypes.Dart, 1)], skills.Owned);
        panel.Close();
        game.Play(1);

        // Each tap on a skill is one level, so two taps give Bat 2 and one gives Drill 1.
        Assert.Equal([new(SkillTypes.Bat, 2), new Skill(SkillTypes.Drill, 1)], skills.Owned);
        // Buttons stand in pairs, less before more, so index 7 is "more" in the fourth row:
        // attack. Maximum health must stay at 100.
        Assert.Equal((15, 100), (world.Of<PlayerAttackReference>()[hero].AttackWithoutModifier, world.Of<HitPoints>()[hero].MaxValue));
        // Allowing an evolved skill allows its recipe as well. Both sides are sorted, since order
        // has no meaning here.
        Assert.Equal(
            SkillTypes.DrillEvo.Recipe.Append(SkillTypes.DrillEvo).Select(type => type.Id).Order(),
            game.Resolve<RuntimeSkillSelectorConfig>().AllowedSkills!.Order());
    }

    [Fact]
    public void Testers_cannot_take_all_health_from_a_hero()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        StageDebugPanel panel = game.Resolve<IWindowBuilder>().Open<StageDebugPanel>();
        ActionButton less = panel.Object.FindBelow<CharStatsDebugView>()[0].FindBelow<ActionButton>()[0];
        // The second click would go below what is allowed; health has to stop at 1.
        less.Click();
        less.Click();
        panel.Close();
        var world = game.Resolve<World>();
        Assert.Equal(1, world.Of<HitPoints>()[world.Of<PlayerTag>().Only()].Value);
    }

    [Fact]
    public void Testers_can_change_a_hero_as_soon_as_there_is_one()
    {
        using var game = new TestGame();
        game.Loop.Scenes.Survivors.Add(PreservedLauncherOptions.With<DeveloperToolsLauncherOption>());
        game.WaitForLobby();
        game.Tap("Fight!");
        game.PlayUntil(() => game.Loop.Scenes.First<DebugPanelOpenerButton>() is not null);
        game.Play(0.1);
        game.Loop.Scenes.First<DebugPanelOpenerButton>()!.Click();
        // The button is there before the hero is, and a click this early must open nothing.
        Assert.Null(game.Loop.Scenes.First<StageDebugPanel>());

        game.PlayUntil(() => game.Loop.Scenes.First<PauseButton>() is not null);
        game.Loop.Scenes.First<DebugPanelOpenerButton>()!.Click();
        Assert.NotNull(game.Loop.Scenes.First<StageDebugPanel>());
    }

    /// <summary>
    /// A period of 2 in a night of 5 seconds gives 0, 2, 4 and the end; a period of 0 gives no
    /// rows. By skill activation the period plays no part: there is the start, the skill taken at
    /// 0.5 and the end.
    /// </summary>
    [Theory]
    [InlineData(PlayerDamageExporterTimestampType.FixedPeriod, 2f, "0.0 2.0 4.0 5.0")]
    [InlineData(PlayerDamageExporterTimestampType.FixedPeriod, 0f, "")]
    [InlineData(PlayerDamageExporterTimestampType.SkillActivation, 2f, "0.0 0.5 5.0")]
    public void The_damage_table_has_a_row_for_each_moment_that_is_asked_for(PlayerDamageExporterTimestampType type, float period, string times)
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        // Fight has just played half a second, which is where the 0.5 in the third case comes
        // from.
        game.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.IncreaseAttack, 1));
        game.Resolve<IGameStageDirector>().RewindTo(5);
        game.Resolve<IPlayerDamageExporter>().Export(new ExportArgs(period, ActiveFirst: true, ShowFullDamage: false, type, "Test"));

        string[] lines = File.ReadAllLines(game.Resolve<UserFolder>().PathOf("episode.workshopTest.csv"));
        // The column names are in the second line of the file and the rows begin with the third.
        Assert.Equal("Time;Player Lvl;Actual DMG Sum;Dart Actual DMG;Actual/ActualSum %;lvl;IncreaseAttack lvl; DropBomb;", lines[1]);
        Assert.Equal(times, string.Join(' ', lines[2..].Select(line => line.Split(';')[0])));
    }

    [Fact]
    public void A_damage_table_is_named_after_the_night_that_is_played_and_the_panel_says_when_it_cannot_be_written()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        game.Fight();
        // Chosen after the fight has begun, so the file name has to follow the stage selector.
        game.Resolve<IStageSelector>().Select(new StageData("episode.market", BattleMode.Default, 2));
        string path = game.Resolve<UserFolder>().PathOf("episode.market.csv");
        // A folder of the same name makes the writing fail, and the page must then name the path.
        // Once the folder is gone, the same button succeeds.
        Directory.CreateDirectory(path);
        StageDebugPanel panel = game.Resolve<IWindowBuilder>().Open<StageDebugPanel>();
        PlayerDamageExporterView page = panel.Object.FindBelow<PlayerDamageExporterView>(includeInactive: true)[0];
        ActionButton write = Assert.Single(page.FindBelow<ActionButton>(includeInactive: true), button => button.Label?.Text == "Write the damage table");

        write.Click();
        Assert.Contains(page.FindBelow<Label>(includeInactive: true), label => label.Text.Contains(path));

        Directory.Delete(path);
        write.Click();
        Assert.True(File.Exists(path));
    }

    /// <summary>
    /// Finds a skill by its picture and fails unless exactly one cell has it. Click needs no
    /// finger, so the page may be hidden.
    /// </summary>
    private static void Tap(Engine.Ui.Element page, SkillType skill) =>
        Assert.Single(page.FindBelow<Cell>(includeInactive: true), cell => cell.Picture == skill.Icon()).Click();
}
