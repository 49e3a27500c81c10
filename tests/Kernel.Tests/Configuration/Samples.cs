/*
 * Supplies the configuration tests with file texts and with an interface and a class for JSON,
 * table, compound and multi-file configurations. The Config attribute on an interface ties a file
 * name without its extension, or a mask ending in a star, to the class that is filled. Tests
 * resolve the interfaces, so a change to a text here shifts the values that ShippedConfigTests
 * expects.
 */
using Keystave.Configuration;

namespace Keystave.Tests.Configuration;

/// <summary>One configuration of each kind, with files that can be read.</summary>
public static class Samples
{
    /// <summary>
    /// The odd spellings are input too: "max" and "section.drops" must still reach Max and Drops,
    /// section.other has no property, and section.Extra has no body and leaves Extra null. No name
    /// begins with season_, which the optional ISeason allows.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> Files = new Dictionary<string, string>
    {
        ["early.json"] = """{ "Max": 1 }""",
        ["energy.json"] = """{ "max": 30, "Refresh": "2026-01-01T00:00:00+02:00" }""",
        ["prices.csv"] = "Id;Price\ngold;10\ngems;2\n",
        ["arena.txt"] = "section.Waves:\nId;Price\nmoth;3\nsection.other:\nz\nsection.drops:\n{ \"Max\": 4 }\nsection.Extra:\n",
        ["boss_shears.json"] = """{ "Max": 100 }""",
        ["boss_spindle.json"] = """{ "Max": 200 }""",
        ["bosses.json"] = """{ "Max": 300 }""",
    };

    public enum Rarity
    {
        Common,
        Rare,
    }

    [Config("early", typeof(Energy), LocalOnly = true)]
    public interface IEarly : IEnergy;

    [Config("energy", typeof(Energy))]
    public interface IEnergy
    {
        int Max { get; }

        string Refresh { get; }
    }

    [Config("prices", typeof(Prices))]
    public interface IPrices
    {
        IReadOnlyList<Row> All { get; }
    }

    [Config("arena", typeof(Arena))]
    public interface IArena
    {
        Prices? Waves { get; }

        Energy? Drops { get; }

        Energy? Extra { get; }
    }

    [Config("boss_*", typeof(Energy), IsMultiConfig = true)]
    public interface IBoss : IEnergy;

    [Config("season_*", typeof(Energy), IsMultiConfig = true, IsOptional = true)]
    public interface ISeason : IEnergy;

    public sealed class Energy : ConfigFile, IEarly, IBoss, ISeason
    {
        /// <summary>
        /// The 7 marks an object that was not filled: a test still reads it after energy.json turns
        /// out damaged.
        /// </summary>
        public int Max { get; set; } = 7;

        public string Refresh { get; set; } = "never";
    }

    public sealed class Row : ICsvRecord
    {
        public string Id { get; set; } = "";

        public int Price { get; set; } = -1;

        public float Rate { get; set; }

        public bool Open { get; set; }

        public Rarity Rarity { get; set; }

        public List<string> Tags { get; } = [];

        public long Big { get; set; }
    }

    public sealed class Prices : TableConfigFile<Row>, IPrices
    {
        public IReadOnlyList<Row> All => Values;
    }

    public sealed class Arena : CompoundConfig, IArena
    {
        public Prices? Waves { get; set; }

        public Energy? Drops { get; set; }

        public Energy? Extra { get; set; }
    }
}
