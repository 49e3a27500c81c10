using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves.Format;
using Newtonsoft.Json.Linq;

namespace Keystave.Saves;

/// <summary>Sees, and may change, every record before its service gets it. All bound ones take part, by priority.</summary>
public interface ISaveComponentsProcessor
{
    Priority Priority { get; }

    /// <summary>A record read from the save.</summary>
    void ProcessExistingComponent(SaveComponent saveComponent);

    /// <summary>The initial record of a service that found none in the save.</summary>
    void ProcessNewComponent(SaveComponent saveComponent);
}

/// <summary>Moves state between the saveable services and the saves.</summary>
internal sealed class SaveProcessor
{
    private readonly IReadOnlyList<ISaveable> saveables;
    private readonly List<ISaveable> initialSaveables = [];
    private readonly SaveVersions versions;
    private readonly TimeProvider time;

    /// <summary>What was last read or written of each group.</summary>
    private Dictionary<string, Dictionary<string, JToken>> records = [];

    public SaveProcessor(IReadOnlyList<ISaveable> saveables, SaveGroups groups, SaveVersions versions, TimeProvider time)
    {
        this.saveables = saveables;
        this.versions = versions;
        this.time = time;
        Groups = groups;
        foreach (ISaveable saveable in saveables)
        {
            saveable.SaveGroup = groups.GetGroupFor(saveable.SaveComponentName);
        }
    }

    public SaveGroups Groups { get; }

    /// <summary>In the order of their first service.</summary>
    public IEnumerable<string> AllGroups => saveables.Select(saveable => saveable.SaveGroup).Distinct();

    [Inject]
    private IReadOnlyList<ISaveComponentsProcessor> Processors { get; set; } = [];

    /// <summary>A record of each kind without any state.</summary>
    public SaveModel GetEmptySave() => new(
        NewHeader(""),
        [.. saveables.Select(saveable => (SaveComponent)Activator.CreateInstance(saveable.SaveComponentType)!)],
        []);

    /// <summary>The present state of a group. A service that fails to give its own doesn't take the others with it.</summary>
    public SaveModel GetSave(string group)
    {
        var components = new List<SaveComponent>();
        bool isIncomplete = false;
        foreach (ISaveable saveable in saveables.Where(saveable => saveable.SaveGroup == group))
        {
            try
            {
                components.Add(saveable.Serialize());
            }
            catch (Exception exception)
            {
                isIncomplete = true;
                Log.Exception(exception, $"Saving {saveable.SaveComponentName}, which keeps its last record");
            }
        }

        records.TryAdd(group, []);
        return new SaveModel(NewHeader(group), components, records[group]) { IsIncomplete = isIncomplete };
    }

    /// <summary>Gives every service its record; those without one get their initial state later.</summary>
    public void LoadFromSave(SaveModel? save)
    {
        records = (save?.Records ?? []).GroupBy(record => Groups.GetGroupFor(record.Key))
            .ToDictionary(group => group.Key, group => group.ToDictionary());
        Dictionary<string, SaveComponent> components = save?.Components.ToDictionary(component => component.Name) ?? [];
        foreach (ISaveable saveable in saveables)
        {
            if (components.TryGetValue(saveable.SaveComponentName, out SaveComponent? component))
            {
                Restore(saveable, component, save!.Header.Timestamp);
            }
            else
            {
                initialSaveables.Add(saveable);
            }
        }
    }

    public void InitializeComponentsWithoutSaves()
    {
        foreach (ISaveable saveable in initialSaveables)
        {
            SaveComponent component = saveable.PrepareInitialSave();
            ForEachProcessor(processor => processor.ProcessNewComponent(component));
            saveable.Deserialize(component, time.GetUtcNow().UtcDateTime);
        }

        initialSaveables.Clear();
    }

    public Task StartAll() => Task.WhenAll([.. saveables.Select(saveable => saveable.Start())]);

    private SaveHeader NewHeader(string group) => new(time.GetUtcNow().UtcDateTime, versions.Format, versions.Build, group);

    private void Restore(ISaveable saveable, SaveComponent component, DateTime lastSaveTime)
    {
        try
        {
            ForEachProcessor(processor => processor.ProcessExistingComponent(component));
            saveable.Deserialize(component, lastSaveTime);
        }
        catch (Exception exception)
        {
            throw new KeystaveException("Could not insert into " + saveable.GetType().Name, exception);
        }
    }

    private void ForEachProcessor(Action<ISaveComponentsProcessor> process)
    {
        foreach (ISaveComponentsProcessor processor in Processors.OrderByDescending(processor => processor.Priority))
        {
            process(processor);
        }
    }
}
