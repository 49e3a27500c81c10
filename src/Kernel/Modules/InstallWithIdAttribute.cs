namespace Keystave.Modules;

/// <summary>Like <see cref="InstallAttribute"/>, for classes that are told apart by an id, such as the sections of the settings.</summary>
public sealed class InstallWithIdAttribute(string id) : KeystaveAttribute
{
    public string Id { get; } = id;
}
