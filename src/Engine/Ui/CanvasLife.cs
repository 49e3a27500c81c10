using Brightloom.Engine.Drawing;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Ui;

/// <summary>Shows a canvas and opens it to input for as long as it is active.</summary>
internal sealed class CanvasLife(Canvas canvas) : Component, IPainted
{
    public int Layer => Canvas.BaseLayer + canvas.Order;

    public void Paint(DrawList list) => canvas.Paint(list);

    protected internal override void OnEnabled() => canvas.Ui.Show(canvas);

    protected internal override void OnDisabled() => canvas.Ui.Hide(canvas);
}
