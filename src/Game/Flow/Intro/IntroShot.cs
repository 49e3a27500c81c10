namespace Brightloom.Vantra.Flow.Intro;

/// <summary>One moving picture of the intro. All that moves in it follows from the time, so it can be stopped anywhere.</summary>
internal sealed class IntroShot : Element
{
    private readonly Action<float> pose;

    /// <param name="textKey">What is told meanwhile.</param>
    /// <param name="duration">In seconds.</param>
    /// <param name="pose">Puts everything where it is at a second of the shot.</param>
    public IntroShot(string textKey, float duration, Action<float> pose, params ReadOnlySpan<Element?> content)
    {
        TextKey = textKey;
        Duration = duration;
        this.pose = pose;
        Width = Length.Fill;
        Height = Length.Fill;
        Content = content;
    }

    public string TextKey { get; }

    public float Duration { get; }

    public void Pose(float seconds) => pose(seconds);
}
