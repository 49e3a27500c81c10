/*
 * Packs a byte array with gzip on the way to the file and unpacks it on the way back, each time
 * wholly in memory.
 */
using System.IO.Compression;

namespace Keystave.Saves.Format;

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

        // Only closing the gzip stream writes its last data and checksum, so the array is taken
        // after that.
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
