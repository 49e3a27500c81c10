using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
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
