/*
 * Plays short battles with a recording speaker and compares the names of the played sounds.
 * Entities get their tags and sound components before the steps in which they are hit or end,
 * since those decide what is heard. Most comparisons cover the whole list, so an extra or repeated
 * sound fails too.
 */
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Tests.Show.Sounds;

public sealed class HitSoundsTests
{
    /// <summary>
    /// A boss tag takes away the kill sound but not the hit. A shot's own HitSound replaces the hit
    /// sound and leaves the kill; one with a null Id silences both.
    /// </summary>
    [Theory]
    [InlineData(false, false, "usual", "Battle/hit Battle/kill")]
    [InlineData(true, false, "usual", "Battle/elite-hit Battle/elite-kill")]
    [InlineData(true, true, "usual", "Battle/elite-hit")]
    [InlineData(true, false, "own", "Battle/bounce Battle/elite-kill")]
    [InlineData(true, false, "silent", "")]
    public void A_deadly_blow_sounds_by_who_is_hit_and_by_what(bool isElite, bool isBoss, string shotSound, string expected)
    {
        var speaker = new RecordedSpeaker();
        using var battle = new TestBattle(speaker: speaker);
        // One hit point against 1 damage: the first hit is also the kill.
        Entity enemy = battle.AddCreep(new Vector2(5, 0), hp: 1);
        Entity shot = battle.AddShot(new Vector2(5, 0));
        if (isElite)
        {
            battle.World.Add<EliteEnemyTag>(enemy);
        }

        if (isBoss)
        {
            battle.World.Add<BossTag>(enemy);
        }

        if (shotSound != "usual")
        {
            battle.World.Add(shot, new HitSound { Id = shotSound == "own" ? "weapon.bounce" : null });
        }

        battle.Steps(3);
        Assert.Equal(expected, string.Join(' ', speaker.Played));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void The_hero_is_heard_only_when_it_matters(bool isBossThere, int times)
    {
        var speaker = new RecordedSpeaker();
        using var battle = new TestBattle(speaker: speaker);
        battle.AddCreep(Vector2.Zero);
        if (isBossThere)
        {
            battle.World.Add<BossTag>(battle.AddCreep(new Vector2(9, 0)));
        }

        battle.Steps(10);
        // Shows that the hero was hurt in both cases, so that zero warnings means silence and not
        // a missed hit.
        Assert.True(battle.Of<HitPoints>(battle.Hero).Value < 100);
        Assert.Equal(times, speaker.Played.Count(sound => sound == "Battle/Warnings/player-hit"));
    }

    [Fact]
    public void A_shot_that_turns_back_at_the_edge_is_heard()
    {
        var speaker = new RecordedSpeaker();
        using var battle = new TestBattle(speaker: speaker);
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.Drill, 1));
        battle.Steps(120);
        // In 120 steps the drill is heard once when it starts and once when it turns back.
        Assert.Equal(["Battle/Weapons/awl", "Battle/bounce"], speaker.Played);
    }

    [Fact]
    public void Entities_sound_when_they_appear_and_end()
    {
        var speaker = new RecordedSpeaker();
        using var battle = new TestBattle(speaker: speaker);
        Entity mine = battle.AddShot(new Vector2(5, 0));
        // These are ids, not file names: "bomb_appear" is played as "Battle/fuse-lit" and "bomb"
        // as "Battle/firework".
        battle.World.Add(mine, new EntitySounds { Start = "bomb_appear", End = "bomb" });
        // Ten steps show that the start sound isn't repeated while the entity lives.
        battle.Steps(10);
        Assert.Equal(["Battle/fuse-lit"], speaker.Played);

        battle.World.Add<DestroyEntityTag>(mine);
        battle.Steps(2);
        Assert.Equal(["Battle/fuse-lit", "Battle/firework"], speaker.Played);
    }
}
