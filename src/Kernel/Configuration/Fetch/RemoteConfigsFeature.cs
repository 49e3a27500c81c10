using Keystave.Features;

namespace Keystave.Configuration.Fetch;

/// <summary>While it is suspended the remote service isn't asked.</summary>
[AppFeature]
public sealed class RemoteConfigsFeature : AppFeature
{
    public override string Id => "remote.configs";

    public override bool SupportsSuspension => true;

    public override bool DoNotResetValueWithSave => true;
}
