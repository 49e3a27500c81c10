using Newtonsoft.Json;

namespace Keystave.Json;

/// <summary>A converter that needs the others. Whoever makes settings ends with <see cref="InitAll"/>.</summary>
public interface IJsonSerializerInitializable
{
    void Init(JsonSerializerSettings settings);

    /// <summary>Shows each converter of the finished settings the others.</summary>
    static void InitAll(JsonSerializerSettings settings)
    {
        foreach (IJsonSerializerInitializable converter in settings.Converters.OfType<IJsonSerializerInitializable>())
        {
            converter.Init(settings);
        }
    }
}
