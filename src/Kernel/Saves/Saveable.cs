using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Saves;

/// <summary>On a <see cref="Saveable{T}"/>: it is bound as one service under all these interfaces.</summary>
public sealed class SaveableAttribute(params Type[] bindTo) : KeystaveAttribute
{
    public IReadOnlyList<Type> BindTo { get; } = bindTo;
}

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

    /// <summary>For what may only be forgotten elsewhere once it is on the disk here.</summary>
    protected Task WhenSaved() => SaveScheduler.WhenSaved(SaveGroup);
}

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

/// <summary>
/// Everything that one service keeps in the save: a plain record whose public properties and fields are written. It needs
/// a constructor without arguments.
/// </summary>
public abstract class SaveComponent
{
    /// <summary>Its key in the save file: constant, unique in the game and never changed once released.</summary>
    public abstract string Name { get; }
}
