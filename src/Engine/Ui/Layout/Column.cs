namespace Brightloom.Engine.Ui.Layout;

/// <summary>Children from top to bottom.</summary>
public class Column(float spacing = 0) : Stack(upright: true, spacing);
