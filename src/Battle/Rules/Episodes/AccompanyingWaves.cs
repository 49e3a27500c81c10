using Brightloom.Engine.Motion;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>What may come along with a wave: each that names a row gets an entry of its own on the timeline.</summary>
public abstract class AccompanyingRecord : IdRecord
{
    /// <summary>How many seconds earlier than the wave it begins.</summary>
    public float TimeBeforeWave { get; set; }

    public float Duration { get; set; }
}

public abstract class AccompanyingTable<T> : TableConfigFile<T>
    where T : AccompanyingRecord, new()
{
    public IEnumerable<string> Ids => Values.Select(row => row.Id);

    /// <param name="start">Of the wave that names it.</param>
    /// <returns>Null if no row has this id.</returns>
    public Wave? Create(float start, string id) => Values.FindLast(row => row.Id == id) is { } row
        ? new Wave(start - row.TimeBeforeWave, start - row.TimeBeforeWave + row.Duration, Play(row))
        : null;

    protected abstract BasePlayable Play(T row);
}

/// <summary>Shows more or less of the stage.</summary>
public sealed class CameraWavesConfig : AccompanyingTable<CameraWavesConfig.Record>
{
    protected override BasePlayable Play(Record row) => new CameraConfigurationAssetBehaviour(row);

    public sealed class Record : AccompanyingRecord
    {
        public float OrthographicSize { get; set; }

        public Ease Ease { get; set; }
    }
}

/// <summary>Closes the ground around a fight.</summary>
public sealed class BoundariesWavesConfig : AccompanyingTable<BoundariesWavesConfig.Record>
{
    public enum Shape
    {
        Circle,
        Rectangle,
    }

    protected override BasePlayable Play(Record row) => new BoundariesWaveBehaviour(row);

    /// <summary>What is hidden or goes with the hero is 1, else 0.</summary>
    public sealed class Record : AccompanyingRecord
    {
        /// <summary>Of what the wall is made.</summary>
        public string BoundaryType { get; set; } = "";

        public Shape ShapeType { get; set; }

        public float Width { get; set; }

        public float Height { get; set; }

        public int HideLeft { get; set; }

        public int HideRight { get; set; }

        public int HideTop { get; set; }

        public int HideBottom { get; set; }

        public float Radius { get; set; }

        /// <summary>From piece to piece: the distance along a side, or the angle in degrees.</summary>
        public float Offset { get; set; }

        public float X { get; set; }

        public float Y { get; set; }

        public float Z { get; set; }

        public int SyncX { get; set; }

        public int SyncY { get; set; }
    }
}

/// <summary>Tells the player what is coming.</summary>
public sealed class AnnouncementWavesConfig : AccompanyingTable<AnnouncementWavesConfig.Record>
{
    protected override BasePlayable Play(Record row) => new WaveAnnouncementAssetBehaviour(row);

    public sealed class Record : AccompanyingRecord
    {
        public string MessageKey { get; set; } = "";
    }
}

// These have their place on the timeline, but nothing to do yet: no table names them.
public sealed class CameraConfigurationAssetBehaviour(CameraWavesConfig.Record record) : BasePlayable
{
    public CameraWavesConfig.Record Record { get; } = record;
}

public sealed class BoundariesWaveBehaviour(BoundariesWavesConfig.Record record) : BasePlayable
{
    public BoundariesWavesConfig.Record Record { get; } = record;
}

public sealed class WaveAnnouncementAssetBehaviour(AnnouncementWavesConfig.Record record) : BasePlayable
{
    public AnnouncementWavesConfig.Record Record { get; } = record;
}
