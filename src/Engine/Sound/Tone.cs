namespace Brightloom.Engine.Sound;

/// <summary>One pure tone within an <see cref="Instrument"/>.</summary>
/// <param name="Ratio">Its frequency for each Hertz of the note.</param>
/// <param name="Level">Its strength at the start.</param>
/// <param name="Fade">Seconds until it can't be heard any more; 0 holds it for as long as the note.</param>
public sealed record Tone(float Ratio, float Level, float Fade);
