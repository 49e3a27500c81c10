using Keystave.Injection;

namespace Keystave.Saves;

/// <summary>
/// Base of the services whose state outlives the run. Mark the class with <see cref="SaveableAttribute"/> and call
/// <see cref="ScheduleSave"/> after each change. Before <see cref="Start"/>, <see cref="Deserialize"/> is called exactly
/// once, with the record from the save or with the initial one.
/// </summary>
public abstract class Saveable<T> : ISaveable
    where T : SaveComponent, new()
{
    public string SaveComponentName { get; } = new T().Name;

    public Type SaveComponentType => typeof(T);

    public string SaveGroup { get; set; } = SaveSettingsSection.DefaultGroup;

    [Inject]
    private ISaveScheduler SaveScheduler { get; set; } = null!;

    SaveComponent ISaveable.PrepareInitialSave() => PrepareInitialSave();

    SaveComponent ISaveable.Serialize() => Serialize();

    void ISaveable.Deserialize(SaveComponent save, DateTime lastSaveTime) => Deserialize((T)save, lastSaveTime);

    public virtual Task Start() => Task.CompletedTask;

    /// <summary>The record that a new player begins with.</summary>
    protected virtual T PrepareInitialSave() => new();

    /// <summary>A record of the present state. It is written before this frame goes on, so it may refer to live lists.</summary>
    protected abstract T Serialize();

    /// <param name="lastSaveTime">When the record was written, by the clock of the device, in UTC.</param>
    protected abstract void Deserialize(T save, DateTime lastSaveTime);

    /// <summary>The state changed: it is written in the next frame.</summary>
    protected void ScheduleSave() => SaveScheduler.RequestSave(SaveGroup);
}
