/*
 * Opens its own connection to the X display and counts raw presses of the left button, wherever on
 * the display they happen. The constructor connects and Listen subscribes; from then on events
 * queue up until Take empties the queue. Where there is no Linux, no X display or no library for
 * it, Take returns 0, so callers need no check of their own.
 */
using System.Runtime.InteropServices;
using Brightloom.Engine;

namespace Brightloom.Desktop.Window;

/// <summary>
/// Counts presses of the left button on Linux by asking the display itself. The drawing library only tells the button's
/// state, so a tap on a touch pad that is over between two looks would be lost.
/// </summary>
internal sealed unsafe partial class QuickClicks : IDisposable
{
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int AllMasterDevices = 1;
    private const int LeftButton = 1;

    /// <summary>
    /// Zero means not connected, which Take and Dispose both check.
    /// </summary>
    private readonly nint display;
    private readonly int extension;

    public QuickClicks()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        try
        {
            // A null name picks the display that the DISPLAY variable names.
            display = XOpenDisplay(0);
            if (display != 0 && XQueryExtension(display, "XInputExtension", out extension, out _, out _))
            {
                Listen();
            }
        }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            // When only libXi is missing, the display is already open by now; it stays so until
            // Dispose, and Take finds no presses.
            Log.Info($"Very quick taps may be missed: {missing.Message}");
        }
    }

    /// <summary>Presses anywhere on the display since the last call.</summary>
    public int Take()
    {
        int presses = 0;
        // An XEvent takes 24 longs, 192 bytes on 64-bit Linux, and XNextEvent may write all of
        // them.
        byte* happened = stackalloc byte[192];
        while (display != 0 && XPending(display) > 0)
        {
            XNextEvent(display, happened);
            var cookie = (EventCookie*)happened;
            // The event itself holds only a header; XGetEventData fetches the rest. What it
            // fetched must be freed, but only when it succeeded. The kind of event needs no test,
            // since Listen asks for raw presses alone.
            if (cookie->Type == GenericEvent && cookie->Extension == extension && XGetEventData(display, cookie) != 0)
            {
                presses += cookie->Data->Button == LeftButton ? 1 : 0;
                XFreeEventData(display, cookie);
            }
        }

        return presses;
    }

    public void Dispose()
    {
        if (display != 0)
        {
            XCloseDisplay(display);
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial void XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial void XNextEvent(nint display, byte* happened);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, EventCookie* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, EventCookie* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);

    private void Listen()
    {
        (int major, int minor) = (2, 1);
        XIQueryVersion(display, ref major, ref minor);
        // Each kind of event is one bit of the mask, here bit 15, so 32768. One int has room for
        // the kinds 0 to 31.
        int wanted = 1 << RawButtonPress;
        var mask = new EventMask { Device = AllMasterDevices, Length = sizeof(int), Bits = &wanted };
        // Raw events are only sent to the root window, which is why presses over other programs
        // count too.
        XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        // Requests wait in a buffer; this sends them now, so that counting doesn't begin only with
        // the first Take.
        XFlush(display);
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public int* Bits;
    }

    /// <summary>
    /// Lays the few needed fields over the event's memory. The offsets are those of 64-bit Xlib,
    /// where longs and pointers take 8 bytes.
    /// </summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct EventCookie
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public int Extension;

        [FieldOffset(48)]
        public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)]
        public int Button;
    }
}
