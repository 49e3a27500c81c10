using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Brightloom.Engine;
using Raylib_cs;

namespace Brightloom.Desktop.Window;

/// <summary>Brings the drawing library's warnings into the game's log.</summary>
internal static unsafe class RaylibLog
{
    public static void Connect()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Write);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Write(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        if (text.StartsWith("GLFW:", StringComparison.Ordinal) && !Raylib.IsWindowReady())
        {
            // The library goes on without a window and crashes at its first drawing call, so this is the last moment.
            Console.Error.WriteLine("No window could be opened: this needs a display with OpenGL 3.3. Without one, try --headless --seconds 10.");
            Environment.Exit(1);
        }

        // A missing sound device is told by the speakers.
        if (!text.StartsWith("AUDIO: Failed to initialize", StringComparison.Ordinal))
        {
            Log.Warning(text);
        }
    }
}
