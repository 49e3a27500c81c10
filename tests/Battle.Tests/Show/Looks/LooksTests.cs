/*
 * Checks how entities look while things happen to them: hits, shields, defeat, a second life,
 * frame animations and gradual changes of look. Most tests run a shown battle, change components
 * directly, let some steps pass and then read Appearance or count entities. Step counts matter,
 * since a test often looks once during an effect and once after it has ended.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Content.Skills;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Tests.Show.Looks;

public sealed class LooksTests
{
    [Fact]
    public void A_hit_flashes_and_squashes_for_a_moment()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        Entity creep = battle.AddCreep(new Vector2(5, 0));
        // Lets the creep settle first, so that the look compared here is its resting one and the
        // later flash can come from the shot alone.
        battle.Steps(30);
        Assert.Equal((Vector2.One, 0), (Look().Stretch, Look().Flash.A));

        // The shot stays on the creep to the end of the test. Hurting once per collision keeps it
        // from starting the flash again, so the look can return to rest while both still touch.
        Entity shot = battle.AddShot(new Vector2(5, 0), damage: 1, oncePerCollision: true);
        battle.Steps(3);
        Assert.True(Look().Stretch.X > 1.1f && Look().Stretch.Y < 0.9f && Look().Flash.A > 200);

        battle.Steps(30);
        Assert.Equal((Vector2.One, 0), (Look().Stretch, Look().Flash.A));

        Appearance Look() => battle.Of<Appearance>(creep);
    }

    [Fact]
    public void Light_gathers_around_the_fallen_hero_only_when_he_has_another_life()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        // Zero hit points make the hero fallen without a fight. StayDown and ComeBack are then
        // called by hand, in this order, so that the same hero shows first no light and then one
        // LookChange.
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(0);
        var fallen = new FallenHero(battle.World);
        fallen.StayDown();
        battle.Steps(5);
        Assert.Equal((0, 0), (battle.World.Of<LookChange>().Count, battle.Of<Appearance>(battle.Hero).Flash.A));

        fallen.ComeBack();
        battle.Steps(2);
        Assert.Equal(1, battle.World.Of<LookChange>().Count);
        Assert.True(battle.Of<Appearance>(battle.Hero).Flash.A > 0);
    }

    [Fact]
    public void Nothing_great_that_the_hero_sends_covers_the_crowd()
    {
        using var battle = new TestBattle();
        // Gathers the main shot of each weapon level together with the shots that its Ends lead
        // to, one level deep.
        IEnumerable<ShotDesign> shots = SkillBook.All.SelectMany(skill => skill.Levels).OfType<WeaponDesign>()
            .SelectMany(weapon => weapon.Shot.Ends.Select(end => end.Shot).Append(weapon.Shot));
        foreach (ShotDesign shot in shots.Where(shot => shot.Size > 4))
        {
            // No steps are run here; the shot is created from its design only to read its
            // Appearance. The picture name is the failure message, so a failing design can be
            // found.
            shot.Create("test", sound: null, TeamId.Player, isMain: false, battle.Loop.Platform.Pictures).Shot.TryGet(out Appearance look);
            Assert.True(look.IsFlat, shot.Picture);
        }
    }

    [Fact]
    public void Only_a_picture_of_the_beaten_stays_for_a_while()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        // Taken before the creeps are added, so that the last assertion can prove that both they
        // and the remains are gone.
        int before = battle.World.Count;
        Entity beaten = battle.AddCreep(new Vector2(5, 0), hp: 1), replaced = battle.AddCreep(new Vector2(-5, 0));
        battle.Steps(2);
        Entity shot = battle.AddShot(new Vector2(5, 0));
        // Both creeps vanish in the same steps, one by a deadly shot (1 damage against 1 hit
        // point) and one by the tag. SkipAnimation must keep the second from leaving Remains,
        // hence the count of 1.
        battle.World.Add(replaced, new DestroyEntityTag { SkipAnimation = true });
        battle.Steps(2);
        Assert.False(battle.World.Exists(beaten) || battle.World.Exists(replaced));
        Assert.Equal(1, battle.World.Of<Remains>().Count);

        // The shot doesn't go away by itself and would leave the count one too high.
        battle.World.Destroy(shot);
        battle.Steps(60);
        Assert.Equal(before, battle.World.Count);
    }

    [Fact]
    public void A_bubble_shows_a_shield_until_it_breaks()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        Entity creep = battle.AddCreep(new Vector2(5, 0));
        // Counted after the creep was added, so the one extra entity is the bubble.
        int before = battle.World.Count;
        battle.World.Add(creep, Shield.Against(1));
        battle.Steps(2);
        Assert.Equal(before + 1, battle.World.Count);

        // The shot adds one entity and the broken shield takes the bubble away, so the sum stays
        // at before + 1. The creep has 100 hit points and survives the 1 damage.
        battle.AddShot(new Vector2(5, 0));
        battle.Steps(4);
        Assert.Equal(before + 1, battle.World.Count); // The shot in place of the bubble.
    }

    [Fact]
    public void Frames_loop_or_end_with_the_last()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        Entity loop = Animate(playsOnce: false), once = Animate(playsOnce: true);
        var shown = new List<(int, bool)>();
        for (int i = 0; i < 5; i++)
        {
            // Samples fall after 1, 7, 13, 19 and 25 steps, one frame apart. With Start 4 and
            // Count 3 the loop shows 4, 5, 6 and wraps to 4, while the one that plays once is
            // hidden from the fourth sample on.
            battle.Steps(i == 0 ? 1 : 6);
            shown.Add((battle.Of<Appearance>(loop).Frame, battle.Of<Appearance>(once).IsHidden));
        }

        Assert.Equal([(4, false), (5, false), (6, false), (4, true), (5, true)], shown);

        Entity Animate(bool playsOnce)
        {
            Entity entity = battle.World.Create();
            battle.World.Add(entity, Appearance.Of([], 1));
            battle.World.Add(entity, new FrameAnimation { Start = 4, Count = 3, Period = 0.0999f, PlaysOnce = playsOnce });
            return entity;
        }
    }

    [Fact]
    public void A_change_of_look_ends_at_its_goal_and_may_take_the_entity_along()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        Entity stays = Change(endsEntity: false), ends = Change(endsEntity: true);
        // Looks in the middle of the change: the stretch has left 1 but not yet reached 2. After
        // 10 more steps it must be exactly at the goal, with the LookChange component removed.
        battle.Steps(4);
        Assert.InRange(battle.Of<Appearance>(stays).Stretch.X, 1.01f, 1.99f);

        battle.Steps(10);
        Assert.Equal((new Vector2(2), Color.Black), (battle.Of<Appearance>(stays).Stretch, battle.Of<Appearance>(stays).Tint));
        Assert.Equal((false, false), (battle.World.Of<LookChange>().Has(stays), battle.World.Exists(ends)));

        // Both entities get the same change and differ in EndsEntity alone, which decides whether
        // the entity outlives it.
        Entity Change(bool endsEntity)
        {
            Entity entity = battle.World.Create();
            battle.World.Add(entity, Appearance.Of([], 1));
            battle.World.Add(entity, new LookChange(0.1f) { ToSize = 2, Growth = Ease.Linear, ToTint = Color.Black, EndsEntity = endsEntity });
            return entity;
        }
    }
}
