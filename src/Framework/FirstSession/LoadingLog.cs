namespace Brightloom.Framework.FirstSession;

/// <summary>How long the start of the game took, in seconds.</summary>
/// <param name="FilteredTime">Without the time in the background or behind open windows.</param>
/// <param name="TotalTime">Since the application started.</param>
/// <param name="ContentDownloadTime">The part of <paramref name="FilteredTime"/> that went into downloads.</param>
/// <param name="LoadingWasInterrupt">The game was in the background meanwhile.</param>
public readonly record struct LoadingLog(float FilteredTime, float TotalTime, float ContentDownloadTime, bool LoadingWasInterrupt);
