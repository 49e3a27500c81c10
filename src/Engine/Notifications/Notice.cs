namespace Brightloom.Engine.Notifications;

/// <summary>A message that the system shows for the game.</summary>
/// <param name="Id">What it is about; it comes back when the player clicks it.</param>
/// <param name="Icon">A picture by its path below "resources/Art" without its ending, or nothing.</param>
public sealed record Notice(string Id, DateTimeOffset Time, string Title, string Text, string Icon);
