using Brightloom.Vantra.Audio;

namespace Brightloom.Vantra.Battle.Show.Sounds;

/// <summary>
/// Tells how a boss is heard when he appears and when he is beaten: by "boss_bear_snow.appear" of SoundTable.json in one
/// episode, by "boss_bear.appear" in all, and by "boss_appear" if he has no sound of his own.
/// </summary>
public sealed class BossSoundProvider(SoundTable table, IStageSelector stages)
{
    public EntitySounds Of(string boss) => new() { Start = Find(boss, "appear"), End = Find(boss, "death") };

    private string Find(string boss, string moment)
    {
        string here = $"{boss}_{stages.Stage?.Id.Replace("episode.", "", StringComparison.Ordinal)}.{moment}", everywhere = $"{boss}.{moment}";
        return table.Sounds.ContainsKey(here) ? here : table.Sounds.ContainsKey(everywhere) ? everywhere : "boss_" + moment;
    }
}
