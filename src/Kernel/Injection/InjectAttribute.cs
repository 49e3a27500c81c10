namespace Keystave.Injection;

/// <summary>
/// On a member that the container fills, or a method that it calls with services. Of several constructors it marks the
/// one to use. Methods are called last, when the object and all it knows are filled: the place for a service's own work.
/// </summary>
[AttributeUsage(AttributeTargets.Constructor | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public sealed class InjectAttribute : Attribute;
