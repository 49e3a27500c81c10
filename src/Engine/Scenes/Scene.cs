namespace Brightloom.Engine.Scenes;

/// <summary>A loaded scene: the object above all of its objects.</summary>
public sealed class Scene : SceneObject
{
    internal Scene(string name, SceneHost scenes)
        : base(name)
    {
        Scenes = scenes;
    }

    public SceneHost Scenes { get; }
}
