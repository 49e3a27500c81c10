namespace Keystave.Saves.Format;

/// <summary>Why a file doesn't begin like a save.</summary>
internal enum SaveHeaderError
{
    TooShort,
    OtherMark,
    WrongIdLength,
}
