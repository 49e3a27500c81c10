using Keystave.Injection;
using Keystave.Json;
using Keystave.Modules;
using Keystave.Scenes;
using Newtonsoft.Json;

namespace Brightloom.Framework.Tutorial;

/// <summary>
/// A tutorial that is data instead of code: <see cref="Read"/> makes it of a JSON text, and
/// <see cref="ITutorialRegistry.RegisterTutorial"/> makes it known. Its steps are reported when they begin.
/// </summary>
public sealed class AssetTutorial(string id, IReadOnlyList<ScriptableTutorialStep> steps) : ITutorial
{
    private static readonly JsonSerializerSettings Format = new() { Converters = [new AssetTutorialActionsConverter()] };

    public event Action<ITutorial, ITutorialStep>? StepFinished;

    public string Id => id;

    public string AnalyticsId => id;

    public bool ExecuteOnce => false;

    public bool BlocksSave => false;

    public bool WithReward => false;

    public int StepsCount => steps.Count(step => !step.IsTechnical);

    /// <summary>
    /// An action is named by its "type":
    /// <c>{ "id": "gate", "steps": [{ "id": "look", "order": 1, "actions": [{ "type": "focus", "anchorId": "play" }] }] }</c>
    /// </summary>
    public static AssetTutorial Read(string json) => JsonConvert.DeserializeObject<AssetTutorial>(json, Format)
        ?? throw new JsonException("There is no tutorial in an empty text.");

    /// <summary>What its steps can do, by the "type" that an author writes.</summary>
    public static IEnumerable<string> GetActionTypes() => Types.AnnotatedWith<AssetTutorialActionAttribute>().Select(action => action.Attribute.Id).Order();

    internal async Task ExecuteSteps(SceneContexts services)
    {
        foreach (ScriptableTutorialStep step in steps)
        {
            StepFinished.Raise(this, step);
            await step.Execute(services, CancellationToken.None);
        }
    }
}

/// <summary>On an action that an <see cref="AssetTutorial"/> may name.</summary>
public sealed class AssetTutorialActionAttribute(string name) : IdAttribute(name);

internal sealed class AssetTutorialActionsConverter : AttributedObjectsConverter<AssetTutorialActionAttribute, ScriptableTutorialAction>;

/// <summary>Plays tutorials that are data.</summary>
[TutorialRunner]
internal sealed class AssetTutorialRunner : TutorialRunner<AssetTutorial>
{
    [Inject]
    private SceneContexts Services { get; set; } = null!;

    protected override Task RunInternal(AssetTutorial tutorial) => tutorial.ExecuteSteps(Services);
}
