using System.Buffers.Binary;
using System.Text;
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Saves.Format;

/// <summary>
/// Turns saves into the bytes of a file and back. Writes with the pipeline of this build; reads with the one that the file
/// names, as long as the settings know it.
/// </summary>
internal sealed class SaveSerializer
{
    /// <summary>An acceptable pipeline of this id reads files that don't begin like a save.</summary>
    private const string HeadlessId = "headless";

    private readonly SavePipeline[] pipelines;

    public SaveSerializer(SaveSettingsSection settings, IInstanceProvider instances)
    {
        if (settings.Pipeline is null || settings.AcceptablePipelines is null)
        {
            throw new BrokenSavePipelineException("The section \"saves\" of keystave.json needs \"Pipeline\" and \"AcceptablePipelines\".");
        }

        Dictionary<string, Type> stages = Types.AnnotatedWith<SavePipelineStageAttribute>().WithParent(typeof(ISavePipelineStage))
            .ToDictionary(pair => pair.Attribute.Id, pair => pair.Type);
        pipelines = [.. settings.AcceptablePipelines.Prepend(settings.Pipeline).Select(pipeline => new SavePipeline(
            pipeline.Id,
            Array.ConvertAll(pipeline.Stages, id => stages.TryGetValue(id, out Type? stage)
                ? instances.GetInstance<ISavePipelineStage>(stage)
                : throw new BrokenSavePipelineException("Unknown stage id " + id))))];
    }

    /// <summary>The records may change again as soon as this returns. The bytes are made when they are first asked for.</summary>
    public Lazy<byte[]> ConvertToBytes(SaveModel model)
    {
        Func<byte[]> payload = pipelines[0].ConvertToBytes(model);
        return new Lazy<byte[]>(() => SaveFileHeader.Prepend(pipelines[0].Id, payload()));
    }

    /// <summary>Throws when the file is damaged or this build can't read it.</summary>
    public SaveModel ConvertFromBytes(byte[] file)
    {
        ValueOrError<SaveFileHeader, SaveHeaderError> header = SaveFileHeader.Parse(file);
        string id = header.Value?.PipelineId ?? HeadlessId;
        SavePipeline pipeline = Array.Find(pipelines, pipeline => pipeline.Id == id) ?? throw new UnreadableSaveException(
            header.IsOk ? $"No pipeline \"{id}\" in the settings." : $"{file.Length} bytes don't begin like a save: {header.Error}.");
        return pipeline.ConvertFromBytes(file[(header.Value?.Length ?? 0)..]);
    }
}

/// <summary>The first bytes of every save file: a mark, then the id of the pipeline that can read the rest.</summary>
/// <param name="Length">How many bytes it takes.</param>
internal sealed record SaveFileHeader(string PipelineId, int Length)
{
    private const int IdStart = 8;

    private static ReadOnlySpan<byte> Magic => [0xCA, 0xFE, 0xAB, 0xBA];

    public static byte[] Prepend(string pipelineId, byte[] payload)
    {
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
        return idLength >= 0 && idLength <= file.Length - IdStart
            ? new SaveFileHeader(Encoding.UTF8.GetString(file, IdStart, idLength), IdStart + idLength)
            : ValueOrError<SaveFileHeader, SaveHeaderError>.FromError(SaveHeaderError.WrongIdLength);
    }
}

/// <summary>Why a file doesn't begin like a save.</summary>
internal enum SaveHeaderError
{
    TooShort,
    OtherMark,
    WrongIdLength,
}

/// <summary>Bytes that aren't a save this build can read.</summary>
public sealed class UnreadableSaveException(string message) : KeystaveException(message);
