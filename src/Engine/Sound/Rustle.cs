namespace Brightloom.Engine.Sound;

/// <summary>The breath, brush or crackle of an <see cref="Instrument"/>: noise around one pitch, whatever the note.</summary>
/// <param name="Level">Its strength at the start.</param>
/// <param name="Fade">Seconds until it can't be heard any more.</param>
/// <param name="From">Its pitch at the start, in Hertz.</param>
/// <param name="To">Its pitch at the end.</param>
/// <param name="Width">From a whistle near 0 to a wide wash at 1 and more.</param>
public sealed record Rustle(float Level, float Fade, float From, float To, float Width = 0.7f);
