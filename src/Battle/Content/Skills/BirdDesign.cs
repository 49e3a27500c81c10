using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Content.Skills;

/// <summary>A bird of the workshop that flutters after the hero and carries a weapon.</summary>
/// <param name="Size">Width of the picture in world units.</param>
/// <param name="Place">Where it would like to be, seen from the hero.</param>
public sealed record BirdDesign(string Picture, float Size, Vector2 Place)
{
    /// <summary>In front of the crowd.</summary>
    internal const float Depth = -25;

    internal MoveWithPlayerTag Follow => new() { Offset = Place, Speed = 4 };

    internal void Dress(Template bird, IPictures pictures)
    {
        Picture[] frames = pictures.Frames(Picture);
        bird.With(Appearance.Of(frames, Size) with { Shadow = Size * 0.5f, Lift = 0.5f })
            .With(new FrameAnimation { Count = frames.Length, Period = 0.08f })
            .With<FlipWithPlayerTag>();
    }
}
