using Keystave.Modules;

namespace Keystave.Saves.Format;

/// <summary>A save's format version can't be brought up to this build's, or the build's own versions make no sense.</summary>
public sealed class SaveFormatException(string message) : KeystaveException(message);
