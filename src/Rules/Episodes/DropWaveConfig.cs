using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>The waves of boxes.</summary>
public sealed class DropWaveConfig : TableConfigFile<DropWaveConfig.Record>
{
    protected override void ProcessInternal(Record record)
    {
        if (record.Drop.Count == 0 || record.Chance.Count < record.Drop.Count)
        {
            throw new FormatException($"A box has {record.Drop.Count} kinds of Drop, but {record.Chance.Count} times a Chance.");
        }

        base.ProcessInternal(record);
    }

    /// <summary>A wave of boxes. Times in seconds of the timeline; the numbers mean what they mean in <see cref="WaveRecord"/>.</summary>
    public sealed class Record : IKnowsLine
    {
        public int Line { get; set; }

        public string Spawnable { get; set; } = "";

        public float StartWave { get; set; }

        public float EndWave { get; set; }

        public SpawnQuantityType QuantitySpawn { get; set; }

        public float SpawnProbability { get; set; }

        public int MinAmount { get; set; }

        public int MaxAmount { get; set; }

        public int GroupSize { get; set; }

        public float Period { get; set; }

        public string SpawnZoneVariant { get; set; } = "";

        /// <summary>What may be in a box.</summary>
        public List<BoxDropType> Drop { get; set; } = [];

        /// <summary>How likely each of it is, as a weight.</summary>
        public List<float> Chance { get; set; } = [];

        public IEnumerable<BoxDropWeight> BoxDropWeights => Drop.Zip(Chance, (type, weight) => new BoxDropWeight(type, weight));

        /// <param name="id">The wave's own in its run.</param>
        public WaveParameters ToParameters(int id) => new()
        {
            Id = id,
            SpawnableId = Spawnable,
            SpawnId = SpawnZoneVariant,
            SpawnFrequencyOptions = new SpawnFrequencyOptions(QuantitySpawn, SpawnProbability, MinAmount, MaxAmount, GroupSize, Period),
            OccupySpawnPoint = true,
        };
    }
}
