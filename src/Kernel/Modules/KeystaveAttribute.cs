namespace Keystave.Modules;

/// <summary>
/// Base of all markers on classes and interfaces that <see cref="Types"/> can look up. A class also carries the markers of its base classes.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public abstract class KeystaveAttribute : Attribute;
