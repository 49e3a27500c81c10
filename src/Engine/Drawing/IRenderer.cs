namespace Brightloom.Engine.Drawing;

/// <summary>Puts a finished draw list on the screen.</summary>
public interface IRenderer
{
    void Draw(DrawList list, Color background);
}
