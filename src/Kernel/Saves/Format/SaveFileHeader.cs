/*
 * Puts a header before the payload and reads it back. Bytes 0 to 3 hold the mark, 4 to 7 the id's
 * length in little-endian order, and the UTF-8 id starts at 8. The payload follows at the parsed
 * Length: a two-byte id gives 10.
 */
using System.Buffers.Binary;
using System.Text;
using Keystave.Utils;

namespace Keystave.Saves.Format;

/// <summary>The first bytes of every save file: a mark, then the id of the pipeline that can read the rest.</summary>
/// <param name="Length">How many bytes it takes.</param>
internal sealed record SaveFileHeader(string PipelineId, int Length)
{
    private const int IdStart = 8;

    private static ReadOnlySpan<byte> Magic => [0xCA, 0xFE, 0xAB, 0xBA];

    public static byte[] Prepend(string pipelineId, byte[] payload)
    {
        // Counted in bytes, not characters, which differ for an id outside ASCII.
        int idLength = Encoding.UTF8.GetByteCount(pipelineId);
        byte[] file = new byte[IdStart + idLength + payload.Length];
        Magic.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), idLength);
        Encoding.UTF8.GetBytes(pipelineId, file.AsSpan(IdStart));
        payload.CopyTo(file, IdStart + idLength);
        return file;
    }

    public static ValueOrError<SaveFileHeader, SaveHeaderError> Parse(byte[] file)
    {
        if (file.Length < IdStart)
        {
            return ValueOrError<SaveFileHeader, SaveHeaderError>.FromError(SaveHeaderError.TooShort);
        }

        if (!file.AsSpan().StartsWith(Magic))
        {
            return ValueOrError<SaveFileHeader, SaveHeaderError>.FromError(SaveHeaderError.OtherMark);
        }

        int idLength = BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(4));
        // Subtracting from the file's length can't overflow, whereas adding 8 to a huge idLength
        // could wrap to a negative number and pass.
        return idLength >= 0 && idLength <= file.Length - IdStart
            ? new SaveFileHeader(Encoding.UTF8.GetString(file, IdStart, idLength), IdStart + idLength)
            : ValueOrError<SaveFileHeader, SaveHeaderError>.FromError(SaveHeaderError.WrongIdLength);
    }
}
