using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>Somebody asks for a service that no module bound, or that several did.</summary>
public sealed class MissingServiceException(string message) : KeystaveException(message);
