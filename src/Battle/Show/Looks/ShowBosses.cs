namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets bosses show what they are up to: they crouch and glow before they strike, and their picture goes along.</summary>
public sealed class ShowBossesSystem(World world) : EntitySystem(
    world, world.With<BossStates, Appearance, BodyLanguage>().With<AnimationStates, FrameAnimation>())
{
    private const float SecondsToTense = 0.8f;
    private const float SecondsToRelax = 0.15f;

    /// <summary>A giant that is squashed like a creep would look soft.</summary>
    private const float MostTension = 0.5f;

    private readonly Components<BossStates> bosses = world.Of<BossStates>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private readonly Components<AnimationStates> states = world.Of<AnimationStates>();
    private readonly Components<FrameAnimation> animations = world.Of<FrameAnimation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow boss in Entities)
        {
            BossPose pose = bosses[boss].Pose;
            ref float tension = ref bodies[boss].Tension;
            tension = Math.Clamp(tension + (pose == BossPose.Warning ? Delta / SecondsToTense : -Delta / SecondsToRelax), 0, MostTension);
            looks[boss].IsHidden = pose == BossPose.Hidden;
            states[boss].SwitchTo(StateOf(pose), ref animations[boss]);
        }
    }

    private static AnimationState StateOf(BossPose pose) => pose switch
    {
        BossPose.Warning => AnimationState.Warn,
        BossPose.Attacking => AnimationState.Attack,
        _ => AnimationState.Idle,
    };
}
