using Keystave.Modules;

namespace Brightloom.Framework.Http;

/// <summary>On a JSON converter, without constructor arguments, for reading the answers of servers.</summary>
public sealed class ExtraHttpJsonConverterAttribute : KeystaveAttribute;
