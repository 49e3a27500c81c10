/*
 * Lets equipment be tried on in a running battle. Once the player is loaded, Show builds the row
 * of item cells and calls Dress, which puts on the chosen sets and grade and replaces the whole
 * battle with a new one that takes its hero's stats from the outfit. Cells, F1, F2 and the loss of
 * the hero all lead back to Dress, while the other keys act on the battle as it stands. The
 * services and waves fields hold the current battle and are exchanged together.
 */
using System.Globalization;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.GradeSkills;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>
/// The hero in any equipment, and creeps that come. A tap on an item takes that of the next set. F1 does so for all, F2 takes
/// the next grade, F3 tells what the grades of an item add, B puts tea in his way, X strikes,
/// C leaves him a third of his health.
/// </summary>
internal sealed class GearScreen(GameLoop loop) : Component, IUpdated
{
    private static readonly EquipmentType[] Slots = Enum.GetValues<EquipmentType>();

    /// <summary>
    /// The set worn in each slot, in the order of Slots; sets are counted from 1.
    /// </summary>
    private readonly int[] sets = [.. Slots.Select(_ => 1)];
    private readonly Cell[] cells = new Cell[Slots.Length];
    private readonly Label numbers = new("", TextRoles.Name);
    private readonly Canvas page = new(loop.Ui, order: 1);
    private EquipmentGrade grade;
    private SceneObject? arena;
    private Container? services;
    private SampleWaves? waves;
    private Panel? book;
    /// <summary>
    /// Index of the slot whose item is being described, or -1 for none.
    /// </summary>
    private int told = -1;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IOutfit Outfit { get; set; } = null!;

    [Inject]
    private IEquipmentFactory Items { get; set; } = null!;

    [Inject]
    private IPlayerStatsGetter Stats { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        // No battle exists until the player is loaded and Show has called Dress.
        if (services is null)
        {
            return;
        }

        if (loop.Input.WentDown(Key.F1))
        {
            // All slots take the set that follows that of the first slot: with 1 in the first and
            // 3 in another, both go to 2.
            Array.Fill(sets, NextSet(sets[0]));
            Dress();
        }
        else if (loop.Input.WentDown(Key.F2))
        {
            grade = grade.IsMax() ? EquipmentGrade.Normal : grade + 1;
            Dress();
        }
        else if (services.Resolve<World>().Of<PlayerTag>().Count == 0)
        {
            // The hero is gone, so a new battle is started in the same equipment.
            Dress();
        }

        if (loop.Input.WentDown(Key.F3))
        {
            Tell();
        }

        // By now Dress may have exchanged the battle, so the field is read afresh and the new
        // waves are filled.
        waves!.Refill();
        if (loop.Input.WentDown(Key.B))
        {
            var world = services.Resolve<World>();
            world.Add(world.Create(services.Resolve<DropTemplates>().Get(DropBook.Tea)), LocalTransform.AtPoint(world.Of<PlayerData>().Single().Position));
        }

        if (loop.Input.WentDown(Key.X))
        {
            waves.Strike(damage: 1000, radius: 8);
        }

        if (loop.Input.WentDown(Key.C))
        {
            var world = services.Resolve<World>();
            // Taken by reference, so that the hit lands in the stored component and not in a copy.
            ref HitPoints health = ref world.Of<HitPoints>()[world.Of<PlayerTag>().Only()];
            // With 250 of 300 left the hit is 150, down to 100. With 80 left the difference is
            // negative and Math.Max makes it 0.
            health.HitWith(Math.Max(0, health.Value - (health.MaxValue / 3)), DamageType.Projectile);
        }
    }

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    /// <summary>
    /// Still null if the screen closes before the player is loaded.
    /// </summary>
    protected override void OnDestroyed() => services?.Dispose();

    /// <summary>
    /// With three sets it goes 1, 2, 3 and back to 1.
    /// </summary>
    private static int NextSet(int set) => (set % EquipmentExtensions.Sets) + 1;

    private void Show()
    {
        for (int i = 0; i < Slots.Length; i++)
        {
            // Each handler needs its own copy: the loop variable is shared, and would equal
            // Slots.Length by the time of a tap.
            int slot = i;
            cells[i] = new Cell(clicked: () =>
            {
                sets[slot] = NextSet(sets[slot]);
                Dress();
            });
        }

        Object.Attach(page);
        page.Attach(new Column(8) { Anchor = At.Bottom, Margin = 16, BlocksInput = false, Content = [numbers, new Row(6) { Content = [.. cells] }] });
        Dress();
    }

    /// <summary>Of each item in turn, then of none.</summary>
    private void Tell()
    {
        // Steps from -1 through the slots and back to -1, so one press after the last item closes
        // the panel.
        told = told + 1 < Slots.Length ? told + 1 : -1;
        book?.Destroy();
        book = null;
        if (told >= 0)
        {
            // Not null, because Dress has filled every slot before Update gets this far.
            IEquipmentItem item = Outfit.Get(Slots[told])!;
            book = page.Attach(new Panel
            {
                Width = Length.Fill,
                Margin = 60,
                Content = [new Label(item.Name(), TextRoles.Heading), new GradeSkillsDescriptionPanel(item)],
            });
        }
    }

    /// <summary>The fight begins anew, as equipment is put on between the runs.</summary>
    private void Dress()
    {
        for (int i = 0; i < Slots.Length; i++)
        {
            IEquipmentItem item = Items.Prepare(grade, Slots[i], sets[i], level: 1);
            // Items go on before Stats is read below, for the label and for the hero.
            Outfit.PutOn(item);
            cells[i].Picture = item.Icon;
            cells[i].Grade = grade.GetColorIndex();
        }

        numbers.Text = string.Create(CultureInfo.InvariantCulture, $"{grade}: attack {Stats.Attack}, health {Stats.Health}");
        // The arena goes first, since its updater and view work with the services disposed next.
        arena?.Destroy();
        services?.Dispose();
        services = SampleBattle.Start(loop, new BattleSettings(Seed: 1));
        var world = services.Resolve<World>();
        world.Create(Heroes.Create(loop.Platform.Pictures, new PlayerStartingStats { Attack = Stats.Attack, Hp = Stats.Health }));
        waves = services.Create<SampleWaves>();
        // The weapon and the grade skills come from the outfit and go into the new battle, so both
        // steps follow the creation of its world and hero.
        new OutfitWeaponSelector(Outfit, services.Resolve<SkillsActivator>()).Select();
        new ActiveGradeSkillsSpawner(world, Outfit).OnStageStarted();

        arena = Object.Attach(new SceneObject("Arena"));
        arena.Add(new BattleUpdater(loop, services.Resolve<BattleRun>()));
        BattleView.AddTo(arena, services, Nights.All[0]);
        arena.Attach(new Canvas(loop.Ui) { Content = [new VirtualJoystick(world), new RunPanel(services)] });
    }
}
