using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>Constructors wait for each other, so none of them can begin. Circles through injected members are fine.</summary>
public sealed class ConstructorCircleException(string message) : KeystaveException(message);
