namespace Brightloom.Engine.Drawing;

/// <summary>
/// All pictures of the game by name: the path below "resources/Art" without its ending, as in "Creeps/round".
/// An unknown name gives a loud placeholder and one line in the log.
/// </summary>
public interface IPictures
{
    /// <summary>The picture, or the first frame of an animated one.</summary>
    Picture Get(string name);

    /// <summary>All frames of an animated picture, or the one picture that it is.</summary>
    Picture[] Frames(string name);

    /// <summary>Counts up when pictures and letters have moved on their pages: what was kept as painted must be painted again.</summary>
    int Placings => 0;
}
