/*
 * Shows a page of hero numbers, effects and nights, and starts the night that is clicked.
 * OnCreated loads the player first and only then calls Show, which lists the tables of each level
 * and builds the page. Play hands the numbers and the selected stage to shared services before it
 * changes the scene, then starts the StageSetup found in the new one. A table given to the
 * constructor starts its night without a click.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Arena;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Flow.Environments;
using Brightloom.Vantra.Stage;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tools.Screens.Starter;

/// <summary>Starts any night without the lobby, with a hero as strong as wanted. What happens there is never saved.</summary>
/// <param name="table">The episode that starts at once, by the name of its tables: "workshop", or "workshop_hard" for a variant.</param>
internal sealed class StarterPage(string? table = null) : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private Preferences Preferences { get; set; } = null!;

    [Inject]
    private IStagesRegistry Stages { get; set; } = null!;

    [Inject]
    private IMultiConfig<IStageCompoundConfig> Episodes { get; set; } = null!;

    [Inject]
    private IStageSelector Selector { get; set; } = null!;

    [Inject]
    private PlayerStartingStats StartingStats { get; set; } = null!;

    [Inject]
    private IEffectsConfig Effects { get; set; } = null!;

    [Inject]
    private IScreenFade ScreenFade { get; set; } = null!;

    [Inject]
    private IScenesFlow Scenes { get; set; } = null!;

    protected override void OnCreated()
    {
        // The way out of the night leads back here.
        Object.Add(new SingleStageEnvironmentSetter());
        Executor.LoadPlayer().AndThen(Show);
    }

    private void Show()
    {
        // The rows write to these three values and Play reads them at each start, so a night gets
        // the numbers as they stand at that moment.
        var attack = new PreferencesStoredValue<int>(Preferences, "cached.attack", Heroes.Attack);
        var health = new PreferencesStoredValue<int>(Preferences, "cached.hp", Heroes.Hp);
        var defence = new PreferencesStoredValue<int>(Preferences, "cached.def", 0);
        var effects = new EffectsGrid(Effects);
        // One entry for each table and not for each level, so a level with a variant gets two
        // buttons.
        var nights = Stages.Levels.SelectMany(level => TablesOf(level).Select(name => (Level: level, Table: name))).ToList();
        var page = new Column(28)
        {
            Width = Length.Fill,
            MaxSize = new(900, 4000),
            Padding = 40,
            Anchor = At.Top,
            Content =
            [
                new Header("Start a night"),
                new Panel
                {
                    Width = Length.Fill,
                    Content =
                    [
                        new NumberRow("Attack", attack.Value, step: 5, value => attack.Value = value),
                        new NumberRow("Health", health.Value, step: 50, value => health.Value = value),
                        new NumberRow("Defence", defence.Value, step: 1, value => defence.Value = value),
                    ],
                },
                effects,
                .. nights.Select(night => new ActionButton(NameOf(night), () => Play(night).Forget()) { Width = Length.Fill }),
            ],
        };
        Object.Attach(new ScrollView { Width = Length.Fill, Height = Length.Fill, Content = [page] });
        // Nothing is chosen in the grid yet, so this night has the stored numbers and no effects.
        // The name has to match a listed table exactly.
        if (table is not null)
        {
            Play(nights.Find(night => night.Table == table)).Forget();
        }

        async Task Play((LevelShape Level, string Table) night)
        {
            StartingStats.Attack = attack.Value;
            StartingStats.Hp = health.Value;
            StartingStats.Def = defence.Value;
            // Selected before the switch, as are the stats, so that they are in place when the new
            // scene is built. The mode is read here, with the effects chosen by now.
            Selector.Select(new StageData(night.Level.Name, effects.Mode, 1, VariantOf(night)));
            await ScreenFade.Show();
            Scene level = await Scenes.SwitchToStage(night.Level.Name);
            await level.Get<StageSetup>()!.Start();
        }
    }

    /// <summary>
    /// Cuts the level's table name off the front: for the level table "workshop", "workshop_hard"
    /// leaves "_hard" and then "hard", and "workshop" leaves an empty text. The table has to begin
    /// with the level's name, which TablesOf sees to.
    /// </summary>
    private static string VariantOf((LevelShape Level, string Table) night) => night.Table[night.Level.Name.ToTableName().Length..].TrimStart('_');

    private static string NameOf((LevelShape Level, string Table) night) => $"{Localize.Key(night.Level.Name)} {VariantOf(night)}".TrimEnd();

    /// <summary>
    /// The underscore keeps a longer name apart: "workshop" takes "workshop_hard" but not
    /// "workshops".
    /// </summary>
    private IEnumerable<string> TablesOf(LevelShape level) => Episodes.GetAllWithKeys().Keys
        .Where(key => key == level.Name.ToTableName() || key.StartsWith(level.Name.ToTableName() + "_", StringComparison.Ordinal));
}
