using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>The description of a service is not finished.</summary>
public sealed class ServiceValidationException(string message) : KeystaveException(message);
