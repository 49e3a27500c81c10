namespace Brightloom.Engine.Ui.Layout;

/// <summary>Children from left to right.</summary>
public class Row(float spacing = 0) : Stack(upright: false, spacing);
