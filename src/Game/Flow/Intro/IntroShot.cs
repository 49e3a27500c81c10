using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Vantra.Flow.Intro;

/// <summary>One moving picture of the intro. All that moves in it follows from the time, so it can be stopped anywhere.</summary>
/// <param name="textKey">What is told meanwhile.</param>
/// <param name="length">In seconds.</param>
/// <param name="pose">Puts everything where it is at a second of the shot.</param>
internal sealed class IntroShot : Element
{
    private readonly Action<float> pose;

    public IntroShot(string textKey, float length, Action<float> pose, params ReadOnlySpan<Element?> content)
    {
        TextKey = textKey;
        Length = length;
        this.pose = pose;
        Width = Engine.Ui.Layout.Length.Fill;
        Height = Engine.Ui.Layout.Length.Fill;
        Content = content;
    }

    public string TextKey { get; }

    public float Length { get; }

    public void Pose(float seconds) => pose(seconds);
}
