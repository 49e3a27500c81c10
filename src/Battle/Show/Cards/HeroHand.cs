using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>Where the hero stands on the page, and how he gets what the player has taken for him.</summary>
public sealed class HeroHand(World world, Camera camera, Screen screen, Particles particles, IPictures pictures)
{
    public Vector2 Place => world.Of<PlayerData>().Count > 0
        ? camera.ToScreen(world.Of<PlayerData>().Single().Position) / screen.Density
        : screen.Units / 2;

    /// <summary>It flies to him and is gone in a burst of sparks.</summary>
    public Tween Take(Element thing, float delay = 0)
    {
        Vector2 hero = Place;
        thing.MoveTo(((Element)thing.Parent!).FromCanvas(hero) - thing.Frame.Center).For(0.3f).After(delay).Ease(Ease.InQuad).Unscaled();
        return thing.ScaleTo(0.1f).For(0.3f).After(delay).Ease(Ease.InQuad).Unscaled().Then(() =>
        {
            thing.Opacity = 0;
            particles.Burst(Lights.Sparks(pictures), camera.ToWorld(hero * screen.Density));
        });
    }
}
