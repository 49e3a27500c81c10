using Keystave.Modules;

namespace Keystave.Saves.Format;

/// <summary>Bytes that aren't a save this build can read.</summary>
public sealed class UnreadableSaveException(string message) : KeystaveException(message);
