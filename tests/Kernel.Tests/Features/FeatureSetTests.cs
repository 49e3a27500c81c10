/*
 * Checks that classes marked with AppFeature end up in the application's IFeatureSet and that
 * their suspension follows their own settings. Rain keeps the defaults and starts active, while
 * Snow overrides them and starts suspended. The second test creates both by hand, without an
 * application.
 */
using Keystave.Modules;

namespace Keystave.Tests.Features;

public class FeatureSetTests
{
    [Fact]
    public void Features_are_found_by_their_mark_and_are_suspended_when_they_are_not_active_by_default()
    {
        IFeatureSet features = new TestApp().Start("keystave.saves").Resolve<IFeatureSet>();

        Assert.False(features.GetFeatureById("feature.rain")!.IsSuspended);
        Assert.True(features.GetFeature<Snow>()!.IsSuspended);
        // Ids are compared with their case, so this one finds nothing.
        Assert.Null(features.GetFeatureById("Feature.Rain"));
        // Counts only the two classes declared here, so features from other modules don't disturb
        // the result.
        Assert.Equal(2, features.AllFeatures.Count(feature => feature is Rain or Snow));
    }

    [Fact]
    public void Only_a_feature_that_supports_it_can_be_suspended()
    {
        var snow = new Snow();
        snow.SetSuspendedTo(false);

        Assert.False(snow.IsSuspended);
        // The message names the class, Rain, and not its id.
        Assert.Equal("Feature Rain doesn't support suspension", Assert.Throws<KeystaveException>(() => new Rain().SetSuspendedTo(true)).Message);
    }

    [AppFeature]
    private sealed class Rain : AppFeature
    {
        public override string Id => "feature.rain";
    }

    [AppFeature]
    private sealed class Snow : AppFeature
    {
        public override string Id => "feature.snow";

        public override bool SupportsSuspension => true;

        public override bool IsActiveByDefault => false;
    }
}
