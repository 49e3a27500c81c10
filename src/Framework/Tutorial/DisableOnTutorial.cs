using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Brightloom.Framework.Tutorial;

/// <summary>On what would only distract who is just being shown something: it isn't there if it is built during a tutorial.</summary>
public sealed class DisableOnTutorial : Component
{
    [Inject]
    private ITutor Tutor { get; set; } = null!;

    protected override void OnCreated()
    {
        if (Tutor.HasAnyTutorialRunning())
        {
            Object.Active = false;
        }
    }
}
