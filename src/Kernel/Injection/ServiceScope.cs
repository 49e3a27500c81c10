namespace Keystave.Injection;

/// <summary>How long an instance of a service serves.</summary>
public enum ServiceScope
{
    Unset,

    /// <summary>One instance for all, as long as its container lives.</summary>
    Singleton,

    /// <summary>A new instance for everyone who asks.</summary>
    Transient,
}
