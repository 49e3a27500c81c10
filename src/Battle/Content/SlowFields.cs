using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>Tangled wool in which enemies get stuck.</summary>
public static class SlowFields
{
    /// <param name="slowing">See <see cref="SlowField.Slowing"/>.</param>
    public static Template Create(IPictures pictures, float radius, float slowing, float seconds) => new Template("slow field")
        .With(LocalTransform.At(default))
        .With(new SlowField { Radius = radius, Slowing = slowing })
        .With(new EntityLifetime(seconds))
        .With<LastsWithSkillDuration>()
        .With(Appearance.Of(pictures.Frames("Battle/slow-field"), radius * 2.15f) with { IsFlat = true })
        .With(new LookChange(0.3f) { FromSize = 0.3f, FromTint = Color.White.Fade(0), ToTint = Color.White.Fade(0.4f) });
}
