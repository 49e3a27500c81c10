using System.Numerics;
using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>What waits in an episode, seen through an arch. Each has its picture, called as itself.</summary>
public sealed class EpisodePreview : Element
{
    private static readonly Vector2 Opening = new(424, 546);
    private static readonly Vector2 Arch = new(496, 594);
    private readonly Image picture;

    /// <param name="framed">Off where something else stands around it, like the gate of the town.</param>
    /// <param name="size">Against how large it usually is.</param>
    public EpisodePreview(IEpisodeInfo? episode = null, bool framed = true, float size = 1)
    {
        Width = size * (framed ? Arch.X : Opening.X);
        Height = size * (framed ? Arch.Y : Opening.Y);
        Content =
        [
            picture = new Image { Width = size * Opening.X, Height = size * Opening.Y },
            framed ? new Image("Episodes/arch") { Width = Length.Fill, Height = Length.Fill } : null,
        ];
        Episode = episode;
    }

    /// <summary>Darker for what can't be reached.</summary>
    public Color Tint
    {
        get => picture.Tint;
        set => picture.Tint = value;
    }

    public IEpisodeInfo? Episode
    {
        get;
        set
        {
            field = value;
            picture.Picture = value is null ? null : "Episodes/" + value.Id;
        }
    }
}
