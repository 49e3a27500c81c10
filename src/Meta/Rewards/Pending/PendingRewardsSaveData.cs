using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Meta.Rewards.Pending;

public sealed class PendingRewardsSaveData : SaveComponent
{
    public override string Name => "PendingRewards";

    public List<PendingRewardsPackSaveData> Rewards { get; set; } = [];
}

public sealed class PendingRewardsPackSaveData
{
    [JsonConverter(typeof(OwedRewardsConverter))]
    public IReadOnlyList<RewardConfig> Rewards { get; set; } = [];

    public IRewardsMetadata Metadata { get; set; } = new RewardsMetadata();
}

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
            serializer.Serialize(writer, (config as UnknownRewardConfig)?.Json ?? (object)config);
        }

        writer.WriteEndArray();
    }

    private static RewardConfig Read(JToken json, JsonSerializer serializer)
    {
        try
        {
            return json.ToObject<RewardConfig>(serializer) ?? new UnknownRewardConfig(json);
        }
        catch (JsonException)
        {
            return new UnknownRewardConfig(json);
        }
    }
}

/// <summary>A stored reward that this build can't read. It is written back as it was, for a build that can.</summary>
internal sealed class UnknownRewardConfig(JToken json) : RewardConfig
{
    public JToken Json => json;

    public override Reward CreateReward() => throw new KeystaveException($"This build doesn't know the reward {json}");
}
