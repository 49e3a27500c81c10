using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brightloom.Desktop.Sound;

/// <summary>
/// On a Linux machine without a sound card its sound library writes two dozen lines of its own; the game says it in one.
/// </summary>
internal static unsafe partial class AlsaLog
{
    public static void Silence()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out _))
        {
            SetErrorHandler(&Ignore);
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }
}
