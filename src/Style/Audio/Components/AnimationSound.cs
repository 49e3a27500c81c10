using Keystave.Injection;

namespace Brightloom.Vantra.Audio.Components;

/// <summary>Lets an animation be heard, but only for those of its parts that are shown.</summary>
public sealed class AnimationSound(SceneObject targetObject, string sound) : Component
{
    [Inject]
    private ISoundProvider Sounds { get; set; } = null!;

    /// <param name="targetPath">Names from the target object down to the part: "Lid/Lock".</param>
    public void PlaySoundWithTarget(string targetPath)
    {
        if (targetObject.Find(targetPath) is { IsActive: true })
        {
            Sounds.TryPlaySound(sound);
        }
    }
}
