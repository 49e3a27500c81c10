using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>5,000 animated sprites run across the felt: what the sprite batch can take.</summary>
internal static class SpritesScreen
{
    public static void Build(Scene scene, GameLoop loop) => scene.Add(new SpriteCrowd(loop));
}
