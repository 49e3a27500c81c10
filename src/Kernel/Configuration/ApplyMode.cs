namespace Keystave.Configuration;

/// <summary>When a text of the remote service takes effect, and whether it is kept for later runs.</summary>
public enum ApplyMode
{
    /// <summary>In every run that receives it.</summary>
    EveryTimeNoCache = 0,

    /// <summary>In every run; one that receives nothing uses the last text of this version.</summary>
    EveryTimeCache = 1,

    /// <summary>The first one that this version receives stays for the whole version.</summary>
    OncePerVersion = 2,

    /// <summary>The same, but it must come in the version's first run.</summary>
    OncePerVersionFirstRun = 3,

    /// <summary>Only in the very first run on this device; it stays for that version.</summary>
    OncePerVersionOnFirstSession = 4,

    /// <summary>The same, but it stays until the version <see cref="ConfigFile.CacheUntil"/>.</summary>
    OnFirstSession = 5,
}
