using Brightloom.Vantra.Style.Audio;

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
        string here = $"{boss}_{stages.Stage?.Id.ToTableName()}.{moment}", everywhere = $"{boss}.{moment}";
        return table.Sounds.ContainsKey(here) ? here : table.Sounds.ContainsKey(everywhere) ? everywhere : "boss_" + moment;
    }
}

/// <summary>On a boss: what he was last heard doing.</summary>
public struct HeardPose
{
    public BossPose Value;
}

/// <summary>Whoever looks elsewhere hears that a boss gets ready, and that he comes. His weapons have sounds of their own.</summary>
public sealed class PlayBossSoundsSystem(World world, BattleSounds sounds)
    : EntitySystem(world, world.With<BossStates, HeardPose, LocalTransform>())
{
    private readonly Components<BossStates> bosses = world.Of<BossStates>();
    private readonly Components<HeardPose> heard = world.Of<HeardPose>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PushInDirection> rushes = world.Of<PushInDirection>();
    private readonly Components<JumpAndActivateWeaponState> jumps = world.Of<JumpAndActivateWeaponState>();

    protected override void OnUpdate()
    {
        foreach (EntityRow boss in Entities)
        {
            BossPose pose = bosses[boss].Pose;
            if (pose == heard[boss].Value)
            {
                continue;
            }

            heard[boss].Value = pose;
            if (pose == BossPose.Warning)
            {
                sounds.Play("boss_warning", transforms[boss].Point);
            }
            else if (pose == BossPose.Attacking && (rushes.Has(boss) || jumps.Has(boss)))
            {
                sounds.Play("boss_rush", transforms[boss].Point);
            }
        }
    }
}
