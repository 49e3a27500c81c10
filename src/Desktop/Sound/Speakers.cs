using System.Runtime.InteropServices;
using Brightloom.Engine;
using Brightloom.Engine.Sound;
using Raylib_cs;

namespace Brightloom.Desktop.Sound;

/// <summary>
/// Lets the machine's sound device play what a <see cref="Mixer"/> adds up. Opening the device can take a while, so that
/// happens beside the start of the game.
/// </summary>
public sealed unsafe class Speakers : IDisposable
{
    private const float SilentSeconds = 0.02f;

    private readonly Mixer mixer;
    private readonly Fill fill;
    private readonly Thread thread;
    private readonly ManualResetEventSlim closing = new();
    private AudioStream stream;

    public Speakers(Mixer mixer)
    {
        this.mixer = mixer;
        fill = (output, moments) => mixer.Fill(new Span<float>(output, (int)moments * 2));
        thread = new Thread(Open) { IsBackground = true, Name = "Speakers" };
        thread.Start();
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void Fill(float* output, uint moments);

    public void Dispose()
    {
        closing.Set();
        thread.Join();
        closing.Dispose();
        if (Raylib.IsAudioDeviceReady())
        {
            Raylib.UnloadAudioStream(stream);
            Raylib.CloseAudioDevice();
        }

        // The device may have called it until a moment ago.
        GC.KeepAlive(fill);
    }

    private void Open()
    {
        AlsaLog.Silence();
        Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
        {
            stream = Raylib.LoadAudioStream(Recording.Rate, 32, 2);
            Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(fill));
            Raylib.PlayAudioStream(stream);
        }
        else
        {
            Log.Info("No sound device: the game plays on silently.");
            PassSilently();
        }
    }

    /// <summary>Sounds take their time unheard as well, since the game may wait for the end of one.</summary>
    private void PassSilently()
    {
        float[] unheard = new float[(int)(SilentSeconds * Recording.Rate) * 2];
        while (!closing.Wait(TimeSpan.FromSeconds(SilentSeconds)))
        {
            mixer.Fill(unheard);
        }
    }
}
