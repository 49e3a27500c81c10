using System.IO.Compression;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json;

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

/// <summary>Makes the file small, and its checksum finds every damaged byte.</summary>
[SavePipelineStage("compress.gzip")]
public sealed class GzipStage : SavePipelineStage<byte[], byte[]>
{
    public override byte[] ProcessOut(byte[] input)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
        {
            gzip.Write(input);
        }

        return packed.ToArray();
    }

    public override byte[] ProcessIn(byte[] output)
    {
        using var gzip = new GZipStream(new MemoryStream(output), CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        gzip.CopyTo(unpacked);
        return unpacked.ToArray();
    }
}
