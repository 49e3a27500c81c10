using System.Numerics;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>What waits in an episode, seen through an arch. Each has its picture, called as itself.</summary>
public sealed class EpisodePreview : Element
{
    private static readonly Vector2 Opening = new(424, 546);
    private static readonly Vector2 Arch = new(496, 594);
    private readonly Image picture = new() { Width = Opening.X, Height = Opening.Y };

    /// <param name="framed">Off where something else stands around it, like the gate of the town.</param>
    public EpisodePreview(IEpisodeInfo? episode = null, bool framed = true)
    {
        Width = framed ? Arch.X : Opening.X;
        Height = framed ? Arch.Y : Opening.Y;
        Content =
        [
            picture,
            framed ? new Image("Episodes/arch") { Width = Length.Fill, Height = Length.Fill } : null,
        ];
        Episode = episode;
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
