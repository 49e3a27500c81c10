using System.Diagnostics;
using Brightloom.Desktop.Window;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Vantra;
using Brightloom.Vantra.Tools.Screens;

try
{
    return Launcher.Run(Options.Parse(args));
}
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}
catch (NoDisplayException missing)
{
    Console.Error.WriteLine(missing.Message);
    return 1;
}
