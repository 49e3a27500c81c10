using System.ComponentModel;
using System.Diagnostics;
using Brightloom.Engine;

namespace Brightloom.Desktop.Machine;

/// <summary>The player's own browser.</summary>
public static class WebBrowser
{
    /// <summary>Opens nothing but web pages: the system would start a program for an address of another kind.</summary>
    public static void Open(Uri page)
    {
        if (page.Scheme != Uri.UriSchemeHttps && page.Scheme != Uri.UriSchemeHttp)
        {
            throw new ArgumentException($"{page} isn't a web page.");
        }

        try
        {
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception error)
        {
            Log.Warning($"No browser could be started for {page}: {error.Message}");
        }
    }
}
