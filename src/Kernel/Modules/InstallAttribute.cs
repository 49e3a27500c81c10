namespace Keystave.Modules;

/// <summary>On a class that the kernel or a module finds and creates by itself.</summary>
public sealed class InstallAttribute : KeystaveAttribute;
