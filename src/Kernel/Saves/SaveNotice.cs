namespace Keystave.Saves;

/// <summary>What the player should know about their save.</summary>
/// <param name="Id">Tells notices apart, and translations of their text.</param>
/// <param name="EndsTheGame">The game can't go on; all it can offer is to quit.</param>
public sealed record SaveNotice(string Id, string Text, bool EndsTheGame = false)
{
    public static SaveNotice BackupUsed { get; } = new(
        "saves.backup", "Your last save was damaged, so you continue from the one before it. The damaged file is kept.");

    public static SaveNotice BegunAnew { get; } = new(
        "saves.anew", "Your save can't be read, so a new game begins. The old file is kept and nothing will overwrite it.");

    public static SaveNotice CannotSave { get; } = new(
        "saves.failing", "Your progress can't be saved right now. Is the disk full? You can play on: we keep trying.");

    public static SaveNotice CannotLoad { get; } = new(
        "saves.unloadable", "Your save can't be loaded. It is safe and stays as it is. Please start the game again.", EndsTheGame: true);
}
