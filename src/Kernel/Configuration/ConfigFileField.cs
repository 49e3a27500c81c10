namespace Keystave.Configuration;

/// <summary>What the metadata of a configuration text are called, in a header and in JSON.</summary>
public static class ConfigFileField
{
    public const string AbTestName = "ab_test_name";
    public const string AbTestVariant = "ab_test_variant";
    public const string Apply = "apply";
    public const string CacheUntil = "cache_until";
    public const string ActivationEvent = "activation_event";
}
