using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;

namespace Brightloom.Framework.Tutorial;

/// <summary>On a control that tutorials point at, by its id.</summary>
public sealed class TutorialAnchor(string id) : Component
{
    public string Id { get; } = id;

    /// <summary>The picture of the darkness around the control when it alone is in the light; null for the usual one.</summary>
    public string? HighlightShape { get; init; }

    public Element Element => (Element)Object;

    /// <summary>The first one on the control or in it.</summary>
    public Button Button => Object.FindBelow<Button>() is [{ } button, ..]
        ? button
        : throw new InvalidOperationException($"There is no button at the tutorial anchor [{Id}].");
}

public static class TutorialAnchors
{
    /// <summary>The one that the player can see now.</summary>
    public static TutorialAnchor GetAnchor(this SceneHost scenes, string id) => scenes.All<TutorialAnchor>().Find(anchor => anchor.Id == id)
        ?? throw new InvalidOperationException($"Cannot find tutorial anchor [{id}]");
}
