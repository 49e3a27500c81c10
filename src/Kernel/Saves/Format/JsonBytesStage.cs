using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Keystave.Saves.Format;

/// <summary>Writes the document as indented text in UTF-8.</summary>
[SavePipelineStage("convert.jobject.bytes")]
public sealed class JsonBytesStage : SavePipelineStage<JObject, byte[]>
{
    private static readonly JsonLoadSettings Strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    public override byte[] ProcessOut(JObject input)
    {
        using var bytes = new MemoryStream();
        using (var writer = new JsonTextWriter(new StreamWriter(bytes)) { Formatting = Formatting.Indented })
        {
            input.WriteTo(writer);
        }

        return bytes.ToArray();
    }

    public override JObject ProcessIn(byte[] output)
    {
        // A text that only looks like a date must come back as it was; members that are dates are read as such later.
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(output))) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader, Strict);
    }
}
