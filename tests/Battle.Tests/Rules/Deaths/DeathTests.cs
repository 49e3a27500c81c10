/*
 * Plays a few battle steps and checks how enemies leave the field. The first test beats a creep
 * and follows the kill counter, the wave's count of the living and the entities bound to the
 * creep. The second puts enemies outside the area around the hero and checks that their respawn
 * type decides whether they are handed back to the wave or moved to the opposite side.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Deaths;

public sealed class DeathTests
{
    [Fact]
    public void The_beaten_are_counted_once_and_end_with_their_companions()
    {
        using var battle = new TestBattle();
        Entity stage = battle.World.Create();
        battle.World.Add<Items<WaveData>>(stage);
        Items<WaveData> waves = battle.Of<Items<WaveData>>(stage);
        waves.UpdateSpawnAmount(wave: 3, amount: 1, countsOverall: true);
        Entity creep = battle.AddCreep(new Vector2(5, 0), hp: 1);
        // Matches the wave 3 counted above, so the death brings GetAmountAlive(3) from 1 down to
        // 0.
        battle.Of<WaveId>(creep).EnemyTypeId = 3;
        Entity companion = battle.World.Create(), follower = battle.World.Create();
        battle.World.Add<Items<DestroysWithItself>>(creep);
        battle.Of<Items<DestroysWithItself>>(creep).Add(new DestroysWithItself { Entity = companion });
        battle.World.Add(follower, new DestroyWith { Entity = creep });

        battle.AddShot(new Vector2(5, 0));
        // Both shots hit in the same step, and either would be enough for 1 health; a death
        // counted per hit would show 2 kills.
        battle.AddShot(new Vector2(5, 0));
        battle.Steps(2);
        Assert.False(battle.World.Exists(creep) || battle.World.Exists(companion));
        Assert.Equal((1, 0), (battle.Get<KilledEnemies>().Amount, waves.GetAmountAlive(3)));

        // The follower names the creep from its own side, unlike the companion in the creep's
        // list, and gets two more steps to go.
        battle.Steps(2);
        Assert.False(battle.World.Exists(follower));
    }

    [Fact]
    public void An_enemy_left_behind_is_replaced_or_comes_from_the_other_side()
    {
        using var battle = new TestBattle();
        // Seen size and border together make 20 by 12, so the limits lie at 10 sideways and 6 up
        // and down, whatever the seen size is.
        battle.Get<SafeArea>().Border = (new Vector2(20, 12) - battle.Get<SeenArea>().Size) / 2;
        Entity stage = battle.World.Create();
        battle.World.Add<Items<WaveData>>(stage);
        battle.Of<Items<WaveData>>(stage).UpdateSpawnAmount(0, amount: 1, countsOverall: true);
        Entity replaced = Enemy(RespawnType.Quick, new Vector2(0, 7));
        Entity mirrored = Enemy(RespawnType.Symmetric, new Vector2(11, 3));
        Entity turned = Enemy(RespawnType.SymmetricCenter, new Vector2(-11, 3));
        Entity near = Enemy(RespawnType.Symmetric, new Vector2(9, 5));
        Entity outside = Enemy(RespawnType.Symmetric, new Vector2(4, 4));
        // (4, 4) is within the limits but about 5.66 from the centre, so the radius of 5 decides
        // and both coordinates change sign.
        battle.Of<Respawn>(outside).Radius = 5;
        battle.Steps(1);

        Assert.False(battle.World.Exists(replaced));
        // The replaced enemy isn't a kill: the wave owes one more quick respawn, and the kill
        // counter stays at 0.
        Assert.Equal(1, battle.Of<Items<WaveData>>(stage).GetQuickRespawnAmount(0));
        Assert.Equal(0, battle.Get<KilledEnemies>().Amount);
        Assert.Equal(new Vector2(-11, 3), Place(mirrored));
        Assert.Equal(new Vector2(11, -3), Place(turned));
        Assert.Equal(new Vector2(9, 5), Place(near));
        Assert.Equal(new Vector2(-4, -4), Place(outside));

        Entity Enemy(RespawnType type, Vector2 point)
        {
            Entity enemy = battle.AddCreep(point);
            battle.World.Add(enemy, new Respawn { Type = type, DelayBetweenRespawns = 1 });
            return enemy;
        }

        Vector2 Place(Entity entity) => battle.Of<LocalTransform>(entity).Point;
    }
}
