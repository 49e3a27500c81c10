using System.ComponentModel;
using System.Diagnostics;
using Brightloom.Engine;

namespace Brightloom.Desktop.Machine;

/// <summary>The player's own browser.</summary>
public static class WebBrowser
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    /// <summary>Opens nothing but web pages: the system would start a program for an address of another kind. False if nothing shows it.</summary>
    public static async Task<bool> Open(Uri page)
    {
        if (page.Scheme != Uri.UriSchemeHttps && page.Scheme != Uri.UriSchemeHttp)
        {
            throw new ArgumentException($"{page} isn't a web page.");
        }

        try
        {
            using Process? opener = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
            if (opener is null)
            {
                return true;
            }

            // It stays as long as the browser, or ends at once and says whether it has found one.
            await Task.WhenAny(opener.WaitForExitAsync(), Task.Delay(Patience));
            return !opener.HasExited || opener.ExitCode == 0;
        }
        catch (Win32Exception error)
        {
            Log.Warning($"No browser could be started for {page}: {error.Message}");
            return false;
        }
    }
}
