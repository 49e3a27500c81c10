using Keystave.Modules;

namespace Keystave.Saves.Format;

/// <summary>On an <see cref="ISavePipelineStage"/>: the id by which the settings name it.</summary>
public sealed class SavePipelineStageAttribute(string id) : KeystaveAttribute
{
    public string Id { get; } = id;
}
