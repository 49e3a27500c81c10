namespace Brightloom.Framework.Console;

public interface IConsoleExecutor
{
    /// <summary>Runs one typed line, "equip add rnd 5".</summary>
    void Execute(string raw, IConsoleOutput output);
}
