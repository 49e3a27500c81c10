using System.Text.RegularExpressions;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework;

public interface IConsoleExecutor
{
    /// <summary>Runs one typed line, "equip add rnd 5".</summary>
    void Execute(string raw, IConsoleOutput output);
}

/// <summary>Where commands answer. Colours and slants are written as in all texts of the interface.</summary>
public interface IConsoleOutput
{
    void WriteError(string message);

    void WriteSuccess(string message);

    void Write(string message);
}

/// <summary>Finds the command for a line: of those whose words it begins with, the one with most.</summary>
public sealed partial class ConsoleExecutor(IInstanceProvider instances) : IConsoleExecutor
{
    public void Execute(string raw, IConsoleOutput output)
    {
        string[] line = Spaces().Replace(raw, " ").ToLowerInvariant().Split(' ');
        (ConsoleCommandAttribute marker, Type type) = Types.AnnotatedWith<ConsoleCommandAttribute>().WithParent(typeof(ConsoleCommand))
            .Where(command => line.Take(command.Attribute.Words.Count).SequenceEqual(command.Attribute.Words))
            .OrderByDescending(command => command.Attribute.Words.Count)
            .FirstOrDefault();
        if (type is null)
        {
            output.WriteError("Can not find such command. Check it or run <b>help</b>");
            return;
        }

        try
        {
            instances.GetInstance<ConsoleCommand>(type).Execute(line[marker.Words.Count..], output);
        }
        catch (Exception exception)
        {
            output.WriteError("Command produced an error. Check log for details");
            Log.Error($"The console command \"{raw}\": {exception}");
        }
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();
}

[Install]
public sealed class ConsoleInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IConsoleExecutor>().ImplementedBy<ConsoleExecutor>().AsSingleton();
}
