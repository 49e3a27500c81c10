using Brightloom.Vantra;

try
{
    return Launcher.Run(Options.Parse(args));
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}
