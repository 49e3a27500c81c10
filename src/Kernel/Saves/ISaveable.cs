namespace Keystave.Saves;

/// <summary>A service with a part in the save, as the save system sees it. Derive from <see cref="Saveable{T}"/>.</summary>
public interface ISaveable
{
    string SaveComponentName { get; }

    Type SaveComponentType { get; }

    /// <summary>The file it is written to, together with all others of its group. Set once, before anything is loaded.</summary>
    string SaveGroup { get; set; }

    /// <summary>The state of a new player.</summary>
    SaveComponent PrepareInitialSave();

    SaveComponent Serialize();

    void Deserialize(SaveComponent save, DateTime lastSaveTime);

    /// <summary>Called once at launch, when every service has its state.</summary>
    Task Start();
}
