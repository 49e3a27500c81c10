namespace Keystave.Modules;

/// <summary>On an assembly: its module installers and marked types may be found by the kernel.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class KeystaveDiscoverableAttribute : Attribute;
