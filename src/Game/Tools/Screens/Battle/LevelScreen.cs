/*
 * Shows the hero without creeps of its own making on the land of a chosen night, optionally in
 * another shape. Keys and buttons share one path: a key clicks its button, and the button's
 * handler calls Show with the next index. Show tears down the old arena together with its services
 * and builds a new battle from the night's look and the chosen land.
 */
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Arena;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Show.Controls;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>The hero alone on the land of any night. F1 goes to the next night, F2 gives it another shape.</summary>
internal sealed class LevelScreen(GameLoop loop) : Component, IUpdated
{
    /// <summary>
    /// Each entry turns the night's own land into the one to show; all but the first ignore it and
    /// borrow from another night.
    /// </summary>
    private static readonly (string Name, Func<LevelShape, LevelShape> Of)[] Shapes =
    [
        ("as it is", own => own),
        ("endless", own => FirstOf<EndlessLevel>()),
        ("lane", own => FirstOf<VerticalLevel>()),
        ("room", own => FirstOf<EnclosedLevel>()),
    ];

    private readonly ActionButton nightButton = new("?") { Width = Length.Fill };
    private readonly ActionButton shapeButton = new("?") { Width = Length.Fill };
    private SceneObject? arena;
    private int night;
    private int shape;

    public void Update(FrameClock clock)
    {
        if (loop.Input.WentDown(Key.F1))
        {
            nightButton.Click();
        }

        if (loop.Input.WentDown(Key.F2))
        {
            shapeButton.Click();
        }
    }

    protected override void OnStart()
    {
        // Both handlers read the fields when clicked, so a change of night keeps the shape and the
        // other way round. The last index wraps: shape 3 of 4 leads to 0.
        nightButton.Clicked += () => Show((night + 1) % Nights.All.Count, shape);
        shapeButton.Clicked += () => Show(night, (shape + 1) % Shapes.Length);
        Object.Attach(new Canvas(loop.Ui, order: 1)
        {
            Content = [new Row(20) { Width = Length.Fill, Anchor = At.Top, Margin = 24, Content = [nightButton, shapeButton] }],
        });
        Show(night, shape);
    }

    /// <summary>
    /// Throws if no night has land of this type, so each type in Shapes must occur in Nights.
    /// </summary>
    private static LevelShape FirstOf<T>() => Nights.All.Select(night => night.Land).First(land => land is T);

    private void Show(int newNight, int newShape)
    {
        (night, shape) = (newNight, newShape);
        NightLook look = Nights.All[night].Look;
        LevelShape level = Shapes[shape].Of(Nights.All[night].Land);
        // Nights are counted from 0 inside and from 1 on the button.
        nightButton.Label!.Text = $"{night + 1} {look.Cloth}";
        shapeButton.Label!.Text = Shapes[shape].Name;

        // Null on the first call; later this also disposes the old battle, through its BattleEnd.
        arena?.Destroy();
        arena = Object.Attach(new SceneObject("Arena"));
        Container services = SampleBattle.Start(loop, new BattleSettings());
        var world = services.Resolve<World>();
        world.Create(StageEntity.Create(level.Boundaries));
        world.Create(Heroes.Create(loop.Platform.Pictures));
        arena.Add(new BattleUpdater(loop, services.Resolve<BattleRun>()));
        // Look and land may stem from different nights, so a Night is put together for the view.
        BattleView.AddTo(arena, services, new Night(level, look));
        services.Resolve<StagePlacedObjectsLoader>().Place(level);
        arena.Attach(new Canvas(loop.Ui) { Content = [new VirtualJoystick(world)] });
        // Ties the container to the arena, as no field keeps it for a later Dispose.
        arena.Add(new BattleEnd(services));
    }

    /// <summary>The services go with the arena.</summary>
    private sealed class BattleEnd(Container services) : Component
    {
        protected override void OnDestroyed() => services.Dispose();
    }
}
