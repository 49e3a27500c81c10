using Keystave.Modules;

namespace Keystave.Saves.Format;

/// <summary>A chain of stages that turns a save into bytes and back.</summary>
internal sealed class SavePipeline
{
    private readonly ISavePipelineStage[] stages;

    public SavePipeline(string id, ISavePipelineStage[] stages)
    {
        Id = id;
        this.stages = stages;
        if (stages.Length == 0)
        {
            throw new BrokenSavePipelineException("Can not create pipeline with no stages");
        }

        if (stages[0].Input != typeof(SaveModel))
        {
            throw new BrokenSavePipelineException("First stage must take SaveModel as parameter");
        }

        if (stages[^1].Output != typeof(byte[]))
        {
            throw new BrokenSavePipelineException("Last stage must produce byte[] as parameter");
        }

        for (int i = 1; i < stages.Length; i++)
        {
            if (stages[i].Input != stages[i - 1].Output)
            {
                throw new BrokenSavePipelineException(
                    $"Stage {stages[i].GetType().FullName} can not be bind to {stages[i - 1].GetType().FullName}");
            }
        }
    }

    public string Id { get; }

    /// <summary>Reads the records now; the rest of the work is left to whoever needs the bytes, on any thread.</summary>
    public Func<byte[]> ConvertToBytes(SaveModel model)
    {
        object records = stages[0].ProcessOut(model);
        return () => (byte[])stages.Skip(1).Aggregate(records, (value, stage) => stage.ProcessOut(value));
    }

    public SaveModel ConvertFromBytes(byte[] payload) =>
        (SaveModel)stages.Reverse().Aggregate((object)payload, (value, stage) => stage.ProcessIn(value));
}

/// <summary>One step between a <see cref="SaveModel"/> and the bytes of a file. Derive from <see cref="SavePipelineStage{TIn, TOut}"/>.</summary>
public interface ISavePipelineStage
{
    Type Input { get; }

    Type Output { get; }

    /// <summary>Towards the file. Only the first stage runs on the main thread.</summary>
    object ProcessOut(object input);

    /// <summary>Back from the file.</summary>
    object ProcessIn(object output);
}

/// <inheritdoc cref="ISavePipelineStage"/>
public abstract class SavePipelineStage<TIn, TOut> : ISavePipelineStage
    where TIn : notnull
    where TOut : notnull
{
    public Type Input => typeof(TIn);

    public Type Output => typeof(TOut);

    public abstract TOut ProcessOut(TIn input);

    public abstract TIn ProcessIn(TOut output);

    object ISavePipelineStage.ProcessOut(object input) => ProcessOut((TIn)input);

    object ISavePipelineStage.ProcessIn(object output) => ProcessIn((TOut)output);
}

/// <summary>On an <see cref="ISavePipelineStage"/>: the id by which the settings name it.</summary>
public sealed class SavePipelineStageAttribute(string id) : KeystaveAttribute
{
    public string Id { get; } = id;
}

/// <summary>The stages of a pipeline in the settings don't fit together.</summary>
public sealed class BrokenSavePipelineException(string message) : KeystaveException(message);
