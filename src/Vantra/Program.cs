/*
 * Answers --help before parsing, so it works even beside options that are wrong.
 */
using Brightloom.Vantra;

if (args.Contains("--help"))
{
    Console.WriteLine(Options.Help);
    return 0;
}

try
{
    return Launcher.Run(Options.Parse(args));
}
catch (UsageException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}
