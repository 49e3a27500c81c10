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

    /// <param name="wave">That names it.</param>
    /// <returns>Null if no row has this id.</returns>
    public Wave? Create(WaveRecord wave, string id) => Values.FindLast(row => row.Id == id) is { } row
        ? new Wave(wave.Start - row.TimeBeforeWave, wave.Start - row.TimeBeforeWave + row.Duration, Play(row, wave))
        : null;

    protected abstract BasePlayable Play(T row, WaveRecord wave);
}

/// <summary>Shows more or less of the stage.</summary>
public sealed class CameraWavesConfig : AccompanyingTable<CameraWavesConfig.Record>
{
    protected override BasePlayable Play(Record row, WaveRecord wave) => new CameraConfigurationAssetBehaviour(row);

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

    protected override BasePlayable Play(Record row, WaveRecord wave) => new BoundariesWaveBehaviour(row, wave);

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

        /// <summary>Where the pieces of the wall stand, seen from its middle.</summary>
        public IReadOnlyList<Vector2> PlacePieces()
        {
            if (!(Offset > 0) || !float.IsFinite(Offset))
            {
                Log.Error($"The wall {Id} has no pieces: its {nameof(Offset)}, the way from one to the next, is {Offset}.");
                return [];
            }

            if (ShapeType == Shape.Circle)
            {
                return [.. Steps(360).Select(angle => new Vector2(0, Radius).Turned(float.DegreesToRadians(angle)))];
            }

            Vector2 half = new Vector2(Width, Height) / 2;
            return
            [
                .. Steps(HideTop == 0 ? Width : 0).Select(way => new Vector2(way - half.X, half.Y)),
                .. Steps(HideBottom == 0 ? Width : 0).Select(way => new Vector2(way - half.X, -half.Y)),
                .. Steps(HideLeft == 0 ? Height : 0).Select(way => new Vector2(-half.X, way - half.Y)),
                .. Steps(HideRight == 0 ? Height : 0).Select(way => new Vector2(half.X, way - half.Y)),
            ];
        }

        private IEnumerable<float> Steps(float length)
        {
            for (int i = 0; i * Offset < length; i++)
            {
                yield return i * Offset;
            }
        }
    }
}

/// <summary>Tells the player what is coming.</summary>
public sealed class AnnouncementWavesConfig : AccompanyingTable<AnnouncementWavesConfig.Record>
{
    protected override BasePlayable Play(Record row, WaveRecord wave) => new WaveAnnouncementAssetBehaviour(
        new Announcement(row.Id, row.MessageKey.Length > 0 ? row.MessageKey : wave.CreepId, wave.CreepId));

    public sealed class Record : AccompanyingRecord
    {
        /// <summary>Empty for the name of whom the wave sends.</summary>
        public string MessageKey { get; set; } = "";
    }
}
