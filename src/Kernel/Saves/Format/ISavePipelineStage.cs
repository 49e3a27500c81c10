namespace Keystave.Saves.Format;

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
