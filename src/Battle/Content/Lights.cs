using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>Light around the hero in great moments.</summary>
public static class Lights
{
    /// <summary>A ring of light that runs outwards and fades, on the ground so that no danger hides behind it.</summary>
    public static Template Spreading(IPictures pictures) =>
        Ring(pictures, isFlat: true, new LookChange(0.7f) { FromSize = 0.15f, ToTint = Color.White.Fade(0), EndsEntity = true });

    /// <summary>A ring that closes in on who lies in its middle. Nothing can hurt him, so it covers the crowd.</summary>
    public static Template Gathering(IPictures pictures) =>
        Ring(pictures, isFlat: false, new LookChange(1.5f) { ToSize = 0.2f, Growth = Ease.InQuad, FromTint = Color.White.Fade(0), EndsEntity = true });

    public static BurstStyle Sparks(IPictures pictures) => new()
    {
        Pictures = pictures.Frames("Effects/spark"),
        Count = 16,
        Distance = new(0.4f, 0.8f),
        Speed = new(3, 7),
        Drag = 0.96f,
        Life = new(0.5f, 0.8f),
        Size = new(0.3f, 0.6f),
    };

    private static Template Ring(IPictures pictures, bool isFlat, LookChange change) => new Template("ring of light")
        .With(LocalTransform.At(default))
        .With(Appearance.Of(pictures.Frames("Battle/level-up"), 7) with { IsFlat = isFlat })
        .With(change);
}
