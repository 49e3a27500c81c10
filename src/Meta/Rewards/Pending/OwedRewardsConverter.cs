/*
 * Converts owed rewards one by one, so that an entry failing with a JsonException doesn't stop the
 * rest but is wrapped with its JSON in an UnknownRewardConfig, from which WriteJson takes that
 * JSON again.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Meta.Rewards.Pending;

/// <summary>Reads and writes owed rewards so that none is lost: those that can't be read stay as they are.</summary>
internal sealed class OwedRewardsConverter : JsonConverter<IReadOnlyList<RewardConfig>>
{
    public override IReadOnlyList<RewardConfig> ReadJson(
        JsonReader reader, Type objectType, IReadOnlyList<RewardConfig>? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        [.. JArray.Load(reader).Select(json => Read(json, serializer))];

    public override void WriteJson(JsonWriter writer, IReadOnlyList<RewardConfig>? value, JsonSerializer serializer)
    {
        writer.WriteStartArray();
        foreach (RewardConfig config in value!)
        {
            // Serializing the wrapper itself would store the wrapper's shape instead of the
            // reward's.
            serializer.Serialize(writer, (config as UnknownRewardConfig)?.Json ?? (object)config);
        }

        writer.WriteEndArray();
    }

    private static RewardConfig Read(JToken json, JsonSerializer serializer)
    {
        try
        {
            // A null result throws nothing, so it is wrapped here to keep its place in the list.
            return json.ToObject<RewardConfig>(serializer) ?? new UnknownRewardConfig(json);
        }
        catch (JsonException)
        {
            return new UnknownRewardConfig(json);
        }
    }
}
