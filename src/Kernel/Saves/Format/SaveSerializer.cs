using Keystave.Injection;
using Keystave.Modules;
using Keystave.Utils;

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
