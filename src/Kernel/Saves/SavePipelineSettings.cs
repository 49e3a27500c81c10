namespace Keystave.Saves;

/// <summary>One way to turn a save into bytes.</summary>
/// <param name="Id">Stands in the files written this way: never give it to other stages later.</param>
/// <param name="Stages">Ids of the stages in the order towards the file.</param>
public sealed record SavePipelineSettings(string Id, string[] Stages);
