/*
 * Fills a Shelf from one JSON text by three routes, a save, a configuration and a data asset, then
 * writes it out and compares the texts. Nearly all of its collections begin with "a" while the
 * text holds only "b", so an "a" in the result shows that content was added to and not replaced.
 * The properties differ in type and in setter because each combination has to be filled in its own
 * way.
 */
using Brightloom.Engine.Resources;
using Keystave.Configuration;
using Keystave.Configuration.Formats;
using Keystave.Saves.Format;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Keystave.Tests.Json;

/// <summary>A member may be declared as any collection and begin with any content: what was written is what comes back.</summary>
public class CollectionsTests
{
    /// <summary>
    /// The whole text is compared, so its members follow the order of the properties in Shelf and
    /// there are no spaces between them. A new property in Shelf needs an entry here too.
    /// </summary>
    private const string Text = """
        {"Own":["b"],"Settable":["b"],"ReadOnly":["b"],"Kept":["b"],"Array":["b"],"Set":["b"],"Prices":{"b":2},"Rows":[["b"],[]],"ByName":{"b":["b"]}}
        """;

    [Fact]
    public void In_a_save()
    {
        JsonSerializer json = new SaveJson().CreateSerializer();
        var shelf = JToken.Parse(Text).ToObject<Shelf>(json)!;

        Assert.Equal(Text, JToken.FromObject(shelf, json).ToString(Formatting.None));
    }

    [Fact]
    public void In_a_configuration()
    {
        var shelf = new ShelfConfig();
        new ConfigReader(new ConfigsConfigurator()).Fill(shelf, $$"""{"Shelf":{{Text}}}""");

        // Written with Json.NET's default settings, so only the reading depends on ConfigReader.
        Assert.Equal(Text, JsonConvert.SerializeObject(shelf.Shelf));
    }

    [Fact]
    public void In_a_data_asset()
    {
        UserFolder folder = UserFolder.Temporary();
        // The file is named after the asset's class and must be written before the asset is
        // created, since Shelf is read straight from the new object.
        File.WriteAllText(folder.PathOf("ShelfAsset.json"), $$"""{"Shelf":{{Text}}}""");

        Assert.Equal(Text, JsonConvert.SerializeObject(new ShelfAsset(new ResourceFiles(folder.Path)).Shelf));
        folder.Delete();
    }

    private sealed class Shelf
    {
        public List<string> Own { get; } = ["a"];

        public List<string> Settable { get; set; } = ["a"];

        public IReadOnlyList<string> ReadOnly { get; set; } = ["a"];

        /// <summary>
        /// Json.NET doesn't use a private setter by default, and the empty list it starts with
        /// can't be added to, so this stays empty unless the serializer is set up for it.
        /// </summary>
        public IReadOnlyList<string> Kept { get; private set; } = [];

        public string[] Array { get; set; } = ["a"];

        public HashSet<string> Set { get; } = ["a"];

        public IReadOnlyDictionary<string, int> Prices { get; set; } = new Dictionary<string, int> { ["a"] = 1 };

        public List<IReadOnlyList<string>> Rows { get; set; } = [["a"]];

        public Dictionary<string, IReadOnlyList<string>> ByName { get; } = new() { ["a"] = ["a"] };
    }

    private sealed class ShelfConfig : ConfigFile
    {
        public Shelf Shelf { get; } = new();
    }

    private sealed class ShelfAsset(ResourceFiles resources) : DataAsset(resources)
    {
        public Shelf Shelf { get; } = new();
    }
}
