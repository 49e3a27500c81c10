namespace Keystave.Environments;

/// <summary>A kind of run, such as the full game or a stage started alone.</summary>
public interface IEnvironment;
