using Keystave;

namespace Brightloom.Framework.Triggers;

/// <summary>Shows a message at every pull of a trigger. Developers switch it on in the launcher.</summary>
[AppFeature]
public sealed class DebugTriggersFeature : AppFeature
{
    public override string Id => "debug.triggers";

    public override bool SupportsSuspension => true;

    public override bool DefaultSuspensionValue => true;

    public override bool IsActiveByDefault => false;
}
