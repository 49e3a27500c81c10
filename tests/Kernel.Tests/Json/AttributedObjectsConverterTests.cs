/*
 * Checks that AttributedObjectsConverter writes an object with a "type" field taken from its id
 * attribute, and picks the class by that field when reading. The settings also hold a converter
 * that turns strings into capitals on writing, which shows whether members of such an object still
 * pass through the other converters. A missing or unknown type gives null and no exception.
 */
using Keystave.Json;
using Newtonsoft.Json;

namespace Keystave.Tests.Json;

public class AttributedObjectsConverterTests
{
    private readonly JsonSerializerSettings settings = new() { Converters = { new RewardConverter(), new UpperCaseConverter() } };

    /// <summary>
    /// Init gives the converter the settings it belongs to before a test uses them. Index 0 must
    /// stay RewardConverter, because the string converter doesn't implement this interface and the
    /// cast would fail.
    /// </summary>
    public AttributedObjectsConverterTests() => ((IJsonSerializerInitializable)settings.Converters[0]).Init(settings);

    [Fact]
    public void A_record_comes_back_as_its_own_class_with_members_read_by_the_other_converters()
    {
        string text = JsonConvert.SerializeObject(new List<Reward> { new Coins { Amount = 5, Note = "thanks" } }, settings);

        // Note in capitals proves that the string converter ran on a member, while the type value
        // "coins" is left as it is. Bonus is 0 and isn't written.
        Assert.Equal("""[{"Amount":5,"Note":"THANKS","type":"coins"}]""", text);
        Assert.Equal(5, Assert.IsType<Coins>(Assert.Single(JsonConvert.DeserializeObject<List<Reward>>(text, settings)!)).Amount);
    }

    /// <summary>
    /// Ids are compared with their case, so "Coins" isn't "coins". The name of a .NET class is no
    /// id either and creates nothing.
    /// </summary>
    [Theory]
    [InlineData("""{ "Amount": 5 }""")]
    [InlineData("""{ "type": "Coins" }""")]
    [InlineData("""{ "type": "System.IO.FileInfo" }""")]
    [InlineData("null")]
    public void A_record_of_no_known_type_is_left_out(string text) =>
        Assert.Null(JsonConvert.DeserializeObject<Reward>(text, settings));

    [AttributeUsage(AttributeTargets.Class)]
    private sealed class RewardIdAttribute(string id) : IdAttribute(id);

    private abstract class Reward;

    [RewardId("coins")]
    private sealed class Coins : Reward
    {
        public int Amount { get; set; }

        public string? Note { get; set; }

        public int Bonus { get; set; }
    }

    private sealed class RewardConverter : AttributedObjectsConverter<RewardIdAttribute, Reward>;

    private sealed class UpperCaseConverter : JsonConverter<string>
    {
        public override string? ReadJson(JsonReader reader, Type objectType, string? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
            (string?)reader.Value;

        public override void WriteJson(JsonWriter writer, string? value, JsonSerializer serializer) =>
            writer.WriteValue(value?.ToUpperInvariant());
    }
}
