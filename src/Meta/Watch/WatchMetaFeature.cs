using Brightloom.Vantra.Meta.Features;

namespace Brightloom.Vantra.Meta.Watch;

/// <summary>Only hides the watch from new players: it earns for them from the first start on.</summary>
[MetaFeature]
public sealed class WatchMetaFeature : MetaFeatureByEpisodeWithAttempt
{
    public override string Id => "watch";

    public override int UnlockInEpisode => 2;

    protected override int AttemptInEpisode => 1;
}
