/*
 * Lets a stage work with concrete types while its callers see only objects: the explicit interface
 * methods cast and forward to the typed ones, so a value of the wrong type throws an
 * InvalidCastException.
 */
namespace Keystave.Saves.Format;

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
