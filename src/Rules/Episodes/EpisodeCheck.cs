/*
 * Gathers contradictions in the tables of an episode as texts, instead of throwing at the first,
 * so that an author sees them together. FindMistakes takes the rows of waves, walls, boxes and
 * summons in turn, with helpers for names, numbers and zones, and CheckEnd then compares the waves
 * with each other. Expect and Report put what they find into one shared list, which FindMistakes
 * returns. Several checks rest on two rules of the timeline: a boss stops its clock, and the entry
 * that ends last decides when the night is won.
 */
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>Reads the tables of an episode as a careful author would, and finds what the game could only find out at night.</summary>
/// <param name="isSpawnable">Whether a wave can send something of this name.</param>
public sealed class EpisodeCheck(StageCompoundConfig tables, Func<string, bool> isSpawnable)
{
    /// <summary>
    /// Nothing clears it and FindMistakes returns this very list, so a second call on the same
    /// object would add the same mistakes again.
    /// </summary>
    private readonly List<string> mistakes = [];

    /// <returns>Each with its line and its column.</returns>
    public IReadOnlyList<string> FindMistakes()
    {
        List<WaveRecord> waves = tables.StageConfig.Values;
        // CheckEnd needs at least one wave, as Last throws on an empty list. With no row to point
        // at, this text has neither line nor column.
        if (waves.Count == 0)
        {
            mistakes.Add("There is no wave, so the night couldn't end.");
            return mistakes;
        }

        foreach (WaveRecord wave in waves)
        {
            CheckNames(wave);
            CheckNumbers(wave);
            // Find gives the first row with the number, so of two waves numbered 3 the second is
            // reported.
            Expect(waves.Find(other => other.Number == wave.Number) == wave, wave, nameof(wave.Number), "another wave has it, too");
            // The clock stands at the boss's start during the fight, so a wave still open then
            // doesn't reach its end. For a wave from 10 to 30, a boss at 10 or 29 is reported, one
            // at 30 isn't.
            if (waves.Find(other => other != wave && other.IsBoss && other.Start >= wave.Start && other.Start < wave.End) is { } boss)
            {
                Report(wave, nameof(wave.End), $"it would go on sending while {boss.Id} is fought, who comes at {boss.Start}");
            }

            if (wave.IsBoss && tables.AnnouncementWavesConfig.Create(wave, wave.AnnounceId) is { } announcement)
            {
                // Strictly earlier, since the clock stops at the boss's start: an announcement
                // that ends at that very second is reported, too.
                Expect(announcement.End < wave.Start, wave, nameof(wave.AnnounceId), "it would stay while the boss is fought");
            }
        }

        foreach (BoundariesWavesConfig.Record wall in tables.BoundariesWavesConfig.Values)
        {
            Expect(isSpawnable(wall.BoundaryType), wall, nameof(wall.BoundaryType), $"nothing is called \"{wall.BoundaryType}\"");
        }

        foreach (DropWaveConfig.Record wave in tables.DropWaveConfig.Values)
        {
            Expect(isSpawnable(wave.Spawnable), wave, nameof(wave.Spawnable), $"nothing is called \"{wave.Spawnable}\"");
            Expect(wave.EndWave > wave.StartWave, wave, nameof(wave.EndWave), "it ends before it starts");
            CheckZone(wave, nameof(wave.SpawnZoneVariant), wave.SpawnZoneVariant, wave.QuantitySpawn);
        }

        foreach (SummonInfo summon in tables.SummonConfig.Values)
        {
            Expect(isSpawnable(summon.SummonerId), summon, nameof(summon.SummonerId), $"nobody is called \"{summon.SummonerId}\"");
            Expect(isSpawnable(summon.SummonId), summon, nameof(summon.SummonId), $"nobody is called \"{summon.SummonId}\"");
        }

        CheckEnd(waves);
        return mistakes;
    }

    private void CheckNames(WaveRecord wave)
    {
        Expect(isSpawnable(wave.CreepId), wave, nameof(wave.CreepId), $"nobody is called \"{wave.CreepId}\"");
        CheckZone(wave, nameof(wave.SpawnVariant), wave.SpawnVariant, wave.SpawnQuantityType);
        // An unknown id would raise no error in the game: ProvideDistributionOptions falls back to
        // a default.
        ExpectKnown(tables.FixedDistributionConfig.Ids.Concat(tables.WeightDistributionConfig.Ids), nameof(wave.DistributionVariant), wave.DistributionVariant);
        // RespawnConfig.Provide throws for an id that is neither empty nor known.
        ExpectKnown(tables.RespawnConfig.Ids, nameof(wave.RespawnVariant), wave.RespawnVariant);
        ExpectKnown(tables.AnnouncementWavesConfig.Ids, nameof(wave.AnnounceId), wave.AnnounceId);
        Expect(
            wave.IsBoss || !wave.AnnounceId.StartsWith(Announcement.BossPrefix, StringComparison.Ordinal),
            wave,
            nameof(wave.AnnounceId),
            $"\"{wave.AnnounceId}\" announces bosses, with a portrait that {wave.CreepId} doesn't have");
        ExpectKnown(tables.BoundariesWavesConfig.Ids, nameof(wave.BoundaryId), wave.BoundaryId);
        ExpectKnown(tables.CameraWavesConfig.Ids, nameof(wave.CameraId), wave.CameraId);

        // An empty id passes, as these columns may be left blank.
        void ExpectKnown(IEnumerable<string> ids, string column, string id) =>
            Expect(id.Length == 0 || ids.Contains(id), wave, column, $"there is no \"{id}\", only: {string.Join(", ", ids)}");
    }

    private void CheckNumbers(WaveRecord wave)
    {
        Expect(wave.Number > 0, wave, nameof(wave.Number), "waves are numbered from 1");
        Expect(wave.End > wave.Start, wave, nameof(wave.End), "it ends before it starts");
        Expect(wave.HpModifier > 0, wave, nameof(wave.HpModifier), "they would have no health");
        Expect(wave.SpeedModifier > 0, wave, nameof(wave.SpeedModifier), "they would stand still");
        Expect(wave.AttackModifier > 0, wave, nameof(wave.AttackModifier), "they would do no harm");
        if (wave.Type == WaveAssetType.GenericWaveAsset)
        {
            Expect(wave.MaxAmount > 0, wave, nameof(wave.MaxAmount), "nobody would come");
            Expect(wave.MaxAmount >= wave.MinAmount, wave, nameof(wave.MaxAmount), $"it is less than the least, {wave.MinAmount}");
            if (wave.SpawnQuantityType == SpawnQuantityType.FromMinToMaxByChunks)
            {
                // Either number is enough: a GroupSize of 0 passes with a MinAmount of 2, but not
                // with 0.
                Expect(wave.GroupSize > 0 || wave.MinAmount > 0, wave, nameof(wave.GroupSize), "nobody would come");
                Expect(wave.Period > 0, wave, nameof(wave.Period), "all groups would come at once");
            }
        }
    }

    private void CheckZone(IKnowsLine wave, string column, string id, SpawnQuantityType? quantity)
    {
        SpawnZonesOptions? zones = tables.FindZones(id);
        Expect(zones is not null, wave, column, $"there is no zone \"{id}\"");
        // A missing zone passes here, so that it is reported once, by the check above.
        Expect(
            quantity != SpawnQuantityType.EveryPointWithProbability || zones is null or PointSpawnZonesOptions,
            wave,
            column,
            $"{quantity} needs points, which \"{id}\" doesn't have");
    }

    /// <summary>The night is won soon after the start of whatever ends last; nothing may start later.</summary>
    private void CheckEnd(List<WaveRecord> waves)
    {
        // The sort is stable, so of several waves with the same end the lowest row counts as last.
        WaveRecord last = waves.OrderBy(wave => wave.End).Last();
        WaveRecord latest = waves.MaxBy(wave => wave.Start)!;
        // If the last wave runs from 50 to 100, another from 60 to 80 is reported, because it
        // starts after 50.
        Expect(latest.Start <= last.Start, last, nameof(last.End), $"it ends last, so the night would be won before {latest.Id} comes at {latest.Start}");
        if (!last.IsBoss && waves.Exists(wave => wave.IsBoss))
        {
            Report(last, nameof(last.Start), "it comes after the last boss, with whom the night is won");
        }

        // An equal end counts as well, and only the first such row of boxes is reported.
        if (tables.DropWaveConfig.Values.Find(drop => drop.EndWave >= last.End) is { } boxes)
        {
            Report(boxes, nameof(boxes.EndWave), $"it ends after the last wave, {last.Id}, so the night would be won at {boxes.StartWave}");
        }
    }

    /// <summary>
    /// The text is built before the call even if the check holds, so it must not fail on a correct
    /// row.
    /// </summary>
    private void Expect(bool isRight, IKnowsLine row, string column, string mistake)
    {
        if (!isRight)
        {
            Report(row, column, mistake);
        }
    }

    /// <summary>
    /// Adds the full stop itself, so a mistake is passed without one.
    /// </summary>
    private void Report(IKnowsLine row, string column, string mistake) => mistakes.Add($"line {row.Line}, column \"{column}\": {mistake}.");
}
