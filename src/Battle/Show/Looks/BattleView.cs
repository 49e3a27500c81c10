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

/// <summary>Keeps the player's eye and ear on the seen area.</summary>
public sealed class FollowPlayer(SeenArea seen, Camera camera, SoundListener listener, Alarm alarm) : Component, ILateUpdated
{
    public void LateUpdate(FrameClock clock)
    {
        camera.Position = seen.Middle + alarm.Shake;
        listener.Position = new Vector3(seen.Middle, 0);
        listener.HalfWidth = seen.Size.X / 2;
    }
}
