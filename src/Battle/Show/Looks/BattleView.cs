/*
 * Assembles the scene of a battle from the container's services and the night's level and look.
 * The bounds of the level are prepared first, then the shared objects are fetched and handed to
 * the painters built here. Ground, night, creatures, air and signs are all added as members of one
 * scene.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Arena;
using Brightloom.Vantra.Battle.Show.Feedback;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Puts everything that shows a battle into a scene; the layers of its members say what covers what.</summary>
public static class BattleView
{
    /// <summary>Lays out the land of the night as well; its rules begin here.</summary>
    public static void AddTo(SceneObject scene, Container services, Night night)
    {
        (LevelShape level, NightLook look) = night;
        services.Resolve<LevelBoundsSetter>().PrepareBounds(level);
        var loop = services.Resolve<GameLoop>();
        IPictures pictures = loop.Platform.Pictures;
        var world = services.Resolve<World>();
        var camera = services.Resolve<Camera>();
        var lantern = services.Resolve<Lantern>();
        // One field serves both lamps and ground, so they work from the same land. It takes the
        // tile system from the world, which must hold that system by now.
        var field = new Field(level, world.Systems.Get<CalculatePlayerTileSystem>());
        scene.Add(services.Resolve<FollowPlayer>());
        scene.Add(field);
        scene.Add(new LampKeeper(world, camera, lantern, field, look, pictures));
        scene.Add(new GroundPainter(camera, field, look, pictures));
        scene.Add(new NightPainter(camera, lantern, look, loop));
        scene.Add(services.Resolve<Spotlight>());
        scene.Add(services.Resolve<BattlePainter>());
        scene.Add(new AirPainter(camera, lantern, look.Air, loop));
        // Land without limits has no edge to paint, so the border is left out.
        if (!level.Boundaries.AreUnrestricted)
        {
            scene.Add(new BorderPainter(camera, lantern, night, pictures));
        }

        scene.Add(services.Resolve<VisionObscurer>());
        scene.Add(services.Resolve<HeroBars>());
        scene.Add(services.Resolve<GradeSkillSigns>());
        // Its layer is 1 and the BattlePainter's is 0, which puts the arrows above the creatures.
        scene.Add(new TreasureArrows(loop, world, camera));
        scene.Add(services.Resolve<Particles>());
        scene.Add(services.Resolve<DamageNumbers>());
        scene.Add(services.Resolve<Alarm>());
    }
}
