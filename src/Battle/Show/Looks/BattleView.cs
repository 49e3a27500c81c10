using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Sound;
using Brightloom.Vantra.Battle.Show.Feedback;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Puts everything that shows a battle into a scene; the layers of its members say what covers what.</summary>
public static class BattleView
{
    /// <param name="cloth">The ground, by the name of its picture.</param>
    public static void AddTo(SceneObject scene, Container services, string cloth)
    {
        IPictures pictures = services.Resolve<GameLoop>().Platform.Pictures;
        scene.Add(services.Resolve<FollowPlayer>());
        scene.Add(new ClothPainter(services.Resolve<Camera>(), pictures.Get(cloth)));
        scene.Add(services.Resolve<BattlePainter>());
        scene.Add(services.Resolve<HeroBars>());
        scene.Add(services.Resolve<Particles>());
        scene.Add(services.Resolve<DamageNumbers>());
        scene.Add(services.Resolve<Alarm>());
    }
}

/// <summary>Lets a battle run with the game for as long as this is active.</summary>
public sealed class BattleUpdater(GameLoop loop, BattleRun battle) : Component
{
    protected override void OnEnabled() => loop.Simulating += Update;

    protected override void OnDisabled() => loop.Simulating -= Update;

    private void Update(FrameClock clock) => battle.Update(clock.Delta);
}

/// <summary>Keeps the player's eye and ear on the hero. They stay where he fell.</summary>
public sealed class FollowPlayer(World world, Camera camera, SoundListener listener, Alarm alarm) : Component, ILateUpdated
{
    private readonly Query heroes = world.With<PlayerTag, LocalTransform>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    public void LateUpdate(FrameClock clock)
    {
        foreach (EntityRow hero in heroes)
        {
            camera.Position = transforms[hero].Point + alarm.Shake;
            listener.Position = transforms[hero].Position;
            listener.HalfWidth = camera.Seen.X / 2;
        }
    }
}
