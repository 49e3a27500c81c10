namespace Brightloom.Framework.LauncherOptions;

/// <summary>What developers have chosen in the launcher. A game that started without it has no options.</summary>
public interface ILauncherOptionsHolder
{
    /// <summary>Null if there is none: then the usual holds.</summary>
    T? Get<T>()
        where T : class;

    IReadOnlyList<LauncherOption> GetOptions();
}
