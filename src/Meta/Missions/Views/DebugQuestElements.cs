using Keystave;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>Lets developers complete quests with a tap. They switch it on among their tools.</summary>
[AppFeature]
public sealed class DebugQuestsFeature : AppFeature
{
    public event Action<bool>? SuspendedChanged;

    public override string Id => "feature.debugQuests";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;

    public override void SetSuspendedTo(bool value)
    {
        base.SetSuspendedTo(value);
        SuspendedChanged.Raise(value);
    }
}

/// <summary>On what is only there for <see cref="DebugQuestsFeature"/>.</summary>
internal sealed class DebugQuestElements : Component
{
    private DebugQuestsFeature feature = null!;

    [Inject]
    private IFeatureSet Features { get; set; } = null!;

    protected override void OnCreated()
    {
        feature = Features.GetFeature<DebugQuestsFeature>()!;
        feature.SuspendedChanged += Show;
        Show(feature.IsSuspended);
    }

    protected override void OnDestroyed() => feature.SuspendedChanged -= Show;

    private void Show(bool isSuspended) => Object.Active = !isSuspended;
}
