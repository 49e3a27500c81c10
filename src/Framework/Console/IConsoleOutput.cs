namespace Brightloom.Framework.Console;

/// <summary>Where commands answer. Colours and slants are written as in all texts of the interface.</summary>
public interface IConsoleOutput
{
    void WriteError(string message);

    void WriteSuccess(string message);

    void Write(string message);
}
