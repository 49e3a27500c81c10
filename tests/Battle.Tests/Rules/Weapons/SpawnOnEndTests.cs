/*
 * Checks what a shot or an enemy leaves behind when it ends. The first two tests give an entity a
 * list of SpawnOnEnd and then add a DestroyEntityTag, which makes the next steps remove it and
 * create the pieces at its place. The last test creates a blast directly from its ShotDesign and
 * watches whom it hurts during its life.
 */
using Brightloom.Vantra.Battle.Content.Skills;

namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

public sealed class SpawnOnEndTests
{
    private static readonly Vector2 Place = new(20, 0);

    [Theory]
    [InlineData(1, false, 1, 1.5f)]
    [InlineData(4, false, 4, 1)]
    [InlineData(4, true, 0, 0)]
    public void One_blast_grows_with_the_skill_range_many_pieces_do_not_and_a_forced_end_leaves_nothing(int count, bool isForced, int spawned, float scale)
    {
        using var battle = new TestBattle();
        // Half as much range again: a single blast grows from scale 1 to 1.5, while four pieces
        // keep their scale of 1.
        battle.Get<StatModifiers>().Modify(new StatChange(ModifierType.SkillRange, 0.5f, "test"));
        var piece = new Template("piece").With(LocalTransform.At(default)).With<HurtsAtFirst>();
        Entity shot = battle.AddShot(Place);
        battle.World.Add<Items<SpawnOnEnd>>(shot);
        battle.Of<Items<SpawnOnEnd>>(shot).Add(new SpawnOnEnd { Count = count, Projectile = new Projectile { Shot = piece, Scale = 1, Flies = true } });
        // The list must be filled before this tag is added, as the tag ends the shot in the
        // following steps. With SkipAnimation set, nothing is spawned.
        battle.World.Add(shot, new DestroyEntityTag { SkipAnimation = isForced });
        battle.Steps(2);

        // The sum of all directions tells a ring from a single piece: one unit vector has length
        // 1, four spread evenly cancel out to 0, and with no pieces the sum stays 0 as well.
        var ways = Vector2.Zero;
        int found = 0;
        foreach (EntityRow row in battle.World.With<HurtsAtFirst, LocalTransform>())
        {
            found++;
            Assert.Equal((Place, scale), (battle.Of<LocalTransform>(row).Point, battle.Of<LocalTransform>(row).Scale));
            ways += battle.Of<MoveInDirection>(row).TargetDirection;
        }

        Assert.Equal(spawned, found);

        // A ring goes evenly to all sides.
        Assert.Equal(found == 1 ? 1 : 0, ways.Length(), 3);
    }

    /// <summary>An enemy that bursts knows its wave itself, its shot was told.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_an_enemy_leaves_counts_for_his_wave(bool isEnemyHimself)
    {
        using var battle = new TestBattle();
        Entity shot = battle.AddShot(Place);
        if (isEnemyHimself)
        {
            battle.World.Add(shot, new WaveId { Number = 7 });
        }
        else
        {
            battle.World.Add(shot, new ShotWaveNumber { Value = 7 });
        }

        battle.World.Add<Items<SpawnOnEnd>>(shot);
        battle.Of<Items<SpawnOnEnd>>(shot).Add(new SpawnOnEnd { Count = 1, Projectile = new Projectile { Shot = new Template("blast"), Scale = 1 } });
        battle.World.Add(shot, default(DestroyEntityTag));
        battle.Steps(2);

        Assert.False(battle.World.Exists(shot));
        // The old entity is gone by now, so the only wave number left is that of the blast,
        // whichever of the two components it was read from.
        Assert.Equal(7, battle.World.Of<ShotWaveNumber>().Single().Value);
    }

    [Fact]
    public void A_blast_hurts_once_although_it_is_seen_for_longer()
    {
        using var battle = new TestBattle();
        Entity creep = battle.AddCreep(Place);
        // A life of 1 second is 60 steps, so the blast still exists after the 40 steps played
        // here.
        ShotDesign blast = ShotBursts.Blast(size: 3, damage: 2, knock: 0) with { Life = 1 };
        Template template = blast.Create("test", null, TeamId.Player, isMain: false, battle.Loop.Platform.Pictures).Shot;
        Entity shot = battle.World.Create(template);
        battle.Of<LocalTransform>(shot).Point = Place;
        battle.World.Add(shot, new TeamMarker());
        battle.Steps(20);
        // The second creep comes after 20 steps and stands well inside the blast, so it would be
        // hurt if the blast were still dealing damage. The first one loses 20 once and keeps 80.
        Entity late = battle.AddCreep(Place + Vector2.UnitX);
        battle.Steps(20);

        Assert.True(battle.World.Exists(shot));
        Assert.Equal((80, 100), (battle.Of<HitPoints>(creep).Value, battle.Of<HitPoints>(late).Value));
    }
}
