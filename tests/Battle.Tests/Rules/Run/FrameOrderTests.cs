/*
 * Holds the order in which the battle's systems run against rows of names. The systems are written
 * out as text, the text is cut into words, and those that the row names are kept in the order they
 * run. Since the two lists must be equal, a system that is missing, renamed or there twice fails
 * its row just as a wrong order does.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Run;

public sealed class FrameOrderTests
{
    /// <summary>What the rules of the battle rely on. Each system comes after all those that stand before it in its row.</summary>
    [Theory]
    [InlineData("BeginFrame CreateEntityRandomSystem DetectDamagingCollisionSystem")]
    [InlineData("MarkOutdatedCollisionsSystem DetectDamagingCollisionSystem DestroyOnCollisionSystem PhysicsSystem")]
    [InlineData("GetPlayerInputSystem MovePlayerSystem MoveEnemySystem PhysicsSystem MoveWithPlayerSystem TransformSystem")]
    [InlineData("PhysicsSystem MoveDirectedObjectsSystem ClearFrameActualDamageSystem DamageOnCollisionSystem TransformSystem")]
    [InlineData("PhysicsSystem ClearOutdatedCollisionsSystem DamageOnCollisionSystem ProcessImpulsesSystem SkipDamageWeaponSystem")]
    [InlineData("BeginFrame AdjustDamageSystem DetectDamagingCollisionSystem TransformSystem AimSystem FireWeaponsSystem EndSimulation")]
    [InlineData("RotateAroundPointSystem TransformSystem RunAtPlayerSystem RespawnSystem EndSimulation")]
    [InlineData("SpawnBossLootSystem DetectBossDeathSystem DestroyMarkedEntitiesSystem")]
    [InlineData("DamageOnCollisionSystem EndSimulation DestroyWithSystem ClearFrameHealingSystem DestroyMarkedEntitiesSystem")]
    public void Systems_run_in_the_order_they_rely_on(string row)
    {
        using var battle = new TestBattle();
        string frame = battle.World.Systems.ToString();

        string[] names = row.Split(' ');
        // Other systems may stand in between: for a row "A B C" the frame "A X B C" passes and "B
        // A C" fails.
        Assert.Equal(names, frame.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Where(names.Contains));
    }
}
