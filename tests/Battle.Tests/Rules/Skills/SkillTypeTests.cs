/*
 * Checks the rules that SkillType can answer from a list of owned skills, without a battle. The
 * table asks single kinds whether they may be chosen and what they would replace. The second test
 * builds up the recipe of every evolution in PlayerSkills, part by part, and then takes the
 * evolution itself.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Skills;

public sealed class SkillTypeTests
{
    /// <summary>
    /// Room for two active and two passive skills. The GoldBag rows fill all four places, and it is
    /// offered only once each of them is at its highest level, which an evolution is at level 1.
    /// </summary>
    private const int Slots = 2;

    /// <summary>What is owned, as in "Pistol 5, IncreaseAttack 1"; a kind; whether it is offered; what taking it replaces.</summary>
    [Theory]
    [InlineData("", "Pistol", true, "")]
    [InlineData("Pistol 1", "Dart", false, "")]
    [InlineData("PistolEvo 1, IncreaseAttack 1", "Shotgun", false, "")]
    [InlineData("Pistol 2", "Pistol", false, "Pistol 2")]
    [InlineData("Pistol 1, IncreaseAttack 5", "PistolEvo", false, "Pistol 1")]
    [InlineData("Pistol 5", "PistolEvo", false, "Pistol 5")]
    [InlineData("Pistol 5, IncreaseAttack 1", "PistolEvo", true, "Pistol 5")]
    [InlineData("DroneA 5, DroneB 4", "DroneEvo", false, "DroneA 5, DroneB 4")]
    [InlineData("DroneB 5, DroneA 5", "DroneEvo", true, "DroneA 5, DroneB 5")]
    [InlineData("DroneEvo 1", "DroneB", false, "")]
    [InlineData("Mine 5, Lightning 5", "MineLightningEvo", true, "Mine 5, Lightning 5")]
    [InlineData("MineLightningEvo 1", "Mine", false, "")]
    [InlineData("MineMolotovEvo 1", "Mine", false, "")]
    [InlineData("MineLightningEvo 1", "Lightning", true, "")]
    [InlineData("LightningEvo 1, ReduceCooldown 1", "Lightning", false, "")]
    [InlineData("Pistol 5, Mine 5, IncreaseAttack 5, RestoreHp 4", "GoldBag", false, "")]
    [InlineData("PistolEvo 1, Mine 5, IncreaseAttack 5, RestoreHp 5", "GoldBag", true, "")]
    public void What_is_owned_decides_what_is_offered_and_replaced(string owned, string kind, bool isOffered, string replaced)
    {
        // Dropping empty entries turns "" into no skills at all, where Parse would fail on it.
        Skill[] skills = [.. owned.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(Parse)];
        SkillType type = SkillTypes.Get(kind);

        // The two answers don't depend on each other: "Pistol 2" keeps Pistol from being offered,
        // yet taking Pistol would replace it.
        Assert.Equal(isOffered, type.CanBeChosen(skills, Slots));
        // The order is that of the recipe and not of the owned skills: "DroneB 5, DroneA 5" gives
        // "DroneA 5, DroneB 5".
        Assert.Equal(replaced, string.Join(", ", type.GetSkillsToRemove(skills)));
    }

    [Fact]
    public void Every_evolution_takes_the_place_of_what_it_evolved_from_and_leaves_passive_skills()
    {
        foreach (SkillType evolution in SkillTypes.All.Where(type => type.IsEvolution))
        {
            var skills = new PlayerSkills();
            foreach (SkillType part in evolution.Recipe)
            {
                // Asked before each part is added, so an evolution that could do without its last
                // part fails here. A passive part counts from level 1, any other only at its
                // highest level.
                Assert.False(evolution.CanBeChosen(skills.Owned, Slots));
                skills.Add(new Skill(part, part.IsPassive ? 1 : part.MaxLevel));
            }

            Assert.True(evolution.CanBeChosen(skills.Owned, Slots));
            skills.Add(new Skill(evolution, 1));
            // The evolution stands first and only passive parts stay: Pistol and IncreaseAttack
            // become PistolEvo and IncreaseAttack.
            Assert.Equal([evolution, .. evolution.Recipe.Where(part => part.IsPassive)], skills.Owned.Select(skill => skill.Type));
            Assert.All(evolution.EvolvedFrom, part => Assert.False(part.CanBeChosen(skills.Owned, Slots)));
            Assert.Equal(evolution.EvolvedFrom[0].IsWeapon, evolution.IsWeapon);
        }
    }

    private static Skill Parse(string text) => new(SkillTypes.Get(text.Split(' ')[0]), int.Parse(text.Split(' ')[1]));
}
