/*
 * Converts between a save model and one JSON document. Writing renews the record of each component
 * in the model, then puts the header and all records side by side. Reading upgrades the document,
 * takes the header off and keeps the rest as raw records, some also as typed components. The
 * serializer and the map of component types are made at first use and then kept.
 */
using Keystave.Injection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Keystave.Saves.Format;

/// <summary>Turns the records into one document: the header, then each component under its name.</summary>
[SavePipelineStage("serialize.jobject")]
internal sealed class JsonObjectStage(SaveFormatConverter formats, SaveVersions versions, ISaveJson json)
    : SavePipelineStage<SaveModel, JObject>
{
    private const string HeaderKey = "Header";

    private JsonSerializer? serializer;
    private Dictionary<string, Type>? componentTypes;

    [Inject]
    private IReadOnlyList<ISaveable> Saveables { get; set; } = [];

    // Made late: launchers add their converters after this object exists.
    private JsonSerializer Serializer => serializer ??= json.CreateSerializer();

    /// <summary>
    /// Two saveables with one component name make this throw at first use.
    /// </summary>
    private Dictionary<string, Type> ComponentTypes =>
        componentTypes ??= Saveables.ToDictionary(saveable => saveable.SaveComponentName, saveable => saveable.SaveComponentType);

    public override JObject ProcessOut(SaveModel input)
    {
        foreach (SaveComponent component in input.Components)
        {
            try
            {
                // The assignment happens only after conversion succeeds, so a failure leaves the
                // earlier record, if any, to be written below.
                input.Records[component.Name] = JObject.FromObject(component, Serializer);
            }
            catch (Exception exception)
            {
                input.IsIncomplete = true;
                Log.Exception(exception, $"Writing {component.Name}, which keeps its last record");
            }
        }

        var document = new JObject { { HeaderKey, JObject.FromObject(input.Header, Serializer) } };
        foreach ((string name, JToken data) in input.Records)
        {
            document.Add(name, data);
        }

        return document;
    }

    public override SaveModel ProcessIn(JObject output)
    {
        // Must run before the header is read, because the converters change this same document.
        formats.ConvertToLatest(output);
        SaveHeader header = output[HeaderKey]!.ToObject<SaveHeader>(Serializer)!;
        output.Remove(HeaderKey);
        var components = new List<SaveComponent>();
        var records = new Dictionary<string, JToken>();
        bool isNewer = versions.IsNewer(header);
        foreach ((string name, JToken? data) in output)
        {
            records.Add(name, data!);
            // From a newer save, or under an unknown name, data stays a raw record only.
            if (!isNewer && ComponentTypes.TryGetValue(name, out Type? type))
            {
                components.Add((SaveComponent?)data!.ToObject(type, Serializer)
                    ?? throw new UnreadableSaveException($"The component \"{name}\" is null."));
            }
        }

        return new SaveModel(header, components, records);
    }
}
