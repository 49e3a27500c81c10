namespace Keystave.Saves;

/// <summary>
/// Everything that one service keeps in the save: a plain record whose public properties and fields are written. It needs
/// a constructor without arguments.
/// </summary>
public abstract class SaveComponent
{
    /// <summary>Its key in the save file: constant, unique in the game and never changed once released.</summary>
    public abstract string Name { get; }
}
