using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>One boss as <see cref="BossBook"/> lists them. How strong he is stands in enemy_parameters.json and in the episodes.</summary>
/// <param name="Name">His id in the tables.</param>
/// <param name="Size">Width of the picture in world units.</param>
/// <param name="Thread">The colour in which he unravels.</param>
/// <param name="CreateActions">What he does at the hero, the first attack first.</param>
public sealed record BossKind(string Name, float Size, string Thread, Func<BossArms, BossStateDescription[]> CreateActions)
{
    /// <summary>Seconds between two frames of his walk.</summary>
    public float Step { get; init; } = 0.16f;

    /// <summary>What keeps the hero at a distance between the attacks.</summary>
    public Func<BossArms, Template>? CreateGuard { get; init; }

    internal Template Create(EnemyProperties values, IBossParametersConfig? stage, IPictures pictures, CreepTemplates creeps)
    {
        var body = new CreepKind(Name, Size, Thread)
        {
            Picture = "Bosses/" + Name["boss_".Length..],
            Steps = 4,
            Step = Step,
            Girth = 0.25f,
            Raise = 0.22f,
            Weight = float.PositiveInfinity,
            Resists = 1,
        };
        var arms = new BossArms(Name, stage, pictures, creeps);
        BossStateDescription idle = Tune(new BossIdleStateDescription(1.5f, 3) { Weapon = CreateGuard?.Invoke(arms) });
        Template boss = Creeps.Create(body, values, pictures)
            .With<BossTag>()
            .With<KillWithBoss>()
            .With<ChasePlayer>()
            .With<HeardPose>()
            .With<BossArrival>()
            .With(stage?.Boundaries ?? default)
            .With(new BossStates
            {
                Actions = [.. CreateActions(arms).Where(action => stage?.BlackList.Contains(action.Id) != true).Select(Tune)],
                Idle = (BossIdleStateDescription)idle,
                Notice = new ShowNoticeStateDescription(arms.Ring(Size * 1.5f), BossArms.WarningSeconds),
                StateSwitching = stage?.SwitchingType ?? StateSwitchingType.Sequence,
                Next = idle,
            })
            .With(new AnimationStates
            {
                Idle = new FrameAnimation { Count = 4, Period = Step },
                Warn = new FrameAnimation { Start = 4, Count = 1, Period = 1 },
                Attack = new FrameAnimation { Start = 5, Count = 1, Period = 1 },
            });
        arms.AddLanding(boss);
        return boss;

        BossStateDescription Tune(BossStateDescription state) => stage?.Apply(state) ?? state;
    }
}

/// <summary>The templates of all bosses as they are in this stage, made when first needed, and the mark that announces them.</summary>
public sealed class BossTemplates(
    IEnemyBasicParametersProvider values, BossParametersProvider parameters, CreepTemplates creeps, ICreepsConfig rooms, BossSoundProvider sounds, IPictures pictures)
    : ISpawnables
{
    private readonly Dictionary<string, Template> templates = [];

    public Template? Find(string id)
    {
        if (!templates.TryGetValue(id, out Template? template))
        {
            template = id == BossWaveBehaviour.Marker ? new BossArms(id, null, pictures, creeps).Marker()
                : BossBook.All.FirstOrDefault(kind => kind.Name == id)?
                    .Create(values.Get(id), parameters.GetConfigFor(id), pictures, creeps).With(rooms.GetBoundsFor(id)).With(sounds.Of(id));
            if (template is not null)
            {
                templates.Add(id, template);
            }
        }

        return template;
    }
}
