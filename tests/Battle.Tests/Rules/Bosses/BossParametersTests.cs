/*
 * Checks how the config of a stage alters the weapons and states of a boss. Each test writes a
 * small JSON file through Read, loads it with the real loader and applies it to a fixed design or
 * description. The results show that given members replace the authored ones, that omitted members
 * keep them, and that other weapons are not touched.
 */
using System.Globalization;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Content.Bosses;
using Brightloom.Vantra.Battle.Content.Skills;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Tests.Rules.Bosses;

public class BossParametersTests
{
    /// <summary>
    /// The authored weapon that each row starts from, printed as "3x20 every 5, speed 4, life 2,
    /// damage 1" when nothing changes.
    /// </summary>
    private static readonly WeaponDesign Pins = new()
    {
        Shot = new() { Picture = "", Size = 1, Speed = 4, Life = 2, Damage = 1 },
        Aim = AimKind.Hero,
        Cooldown = 5,
        Fan = 3,
        Scatter = 20,
        Sound = "",
    };

    /// <summary>What is left out stays as it was authored.</summary>
    [Theory]
    [InlineData("", "3x20 every 5, speed 4, life 2, damage 1")]
    [InlineData("'Weapon': { 'BulletsAmount': 5, 'AngularScatter': 10, 'ShotCooldown': 2 }", "5x10 every 2, speed 4, life 2, damage 1")]
    [InlineData("'Weapon': { 'MultiShot': false, 'BulletsAmount': 5 }", "1x0 every 5, speed 4, life 2, damage 1")]
    [InlineData("'Shot': { 'Speed': 0, 'Lifetime': 0 }", "3x20 every 5, speed 0, life Infinity, damage 1")]
    [InlineData("'Shot': { 'DamageMultiplier': 2.5 }, 'Weapon': { 'LaunchType': 'RandomDirection' }", "3x20 every 5, speed 4, life 2, damage 2.5, AnyDirection")]
    public void A_stage_changes_a_weapon(string changes, string expected)
    {
        // The entries around the tested one matter. "Dance" must not stop the reading, and the
        // second entry for "pins" must not win, or the speed would be 99. In the row without
        // changes a comma is left before the closing brace, which the loader has to accept.
        IBossParametersConfig stage = Read($$"""
            'Parameters': [
                { 'type': 'Dance' },
                { 'type': 'ActivateWeapon', 'WeaponId': 'pins', {{changes}} },
                { 'type': 'ActivateWeapon', 'WeaponId': 'pins', 'Shot': { 'Speed': 99 } }]
            """);
        WeaponDesign pins = stage.Apply("pins", Pins);
        string aim = pins.Aim == AimKind.Hero ? "" : ", " + pins.Aim;
        // The invariant culture keeps the decimal point of 2.5 on machines whose language writes a
        // comma.
        Assert.Equal(expected, string.Create(
            CultureInfo.InvariantCulture,
            $"{pins.Fan}x{pins.Scatter} every {pins.Cooldown}, speed {pins.Shot.Speed}, life {pins.Shot.Life}, damage {pins.Shot.Damage}{aim}"));
        // A weapon without an entry comes back as the same instance, not as an equal copy.
        Assert.Same(Pins, stage.Apply("others", Pins));
    }

    [Fact]
    public void A_stage_changes_how_long_a_boss_rests_and_strikes()
    {
        IBossParametersConfig stage = Read("""
            'SwitchingType': 'Sequence', 'BlackList': ['jump'], 'Boundaries': { 'DamagePeriod': 0.5 },
            'Parameters': [{ 'type': 'Idle', 'MinDuration': 1 }, { 'type': 'ActivateWeapon', 'WeaponId': 'pins', 'Duration': 4 }]
            """);
        // Only MinDuration is given, so the 3 and the guard have to survive the change. The action
        // below is matched by the id of its template, "pins".
        var idle = new BossIdleStateDescription(2, 3) { Weapon = new Template("guard") };
        Assert.Equal(idle with { MinDuration = 1 }, stage.Apply(idle));
        var pins = new ActivateWeaponStateDescription(new Template("pins"), 1);
        Assert.Equal(pins with { Duration = 4 }, stage.Apply(pins));
        Assert.Equal((StateSwitchingType.Sequence, "jump"), (stage.SwitchingType, Assert.Single(stage.BlackList)));
        Assert.Equal(new BoundaryParameters(0.5f, null), stage.Boundaries);
    }

    /// <summary>
    /// Wraps the members in braces and writes them where the loader looks for the key "test", which
    /// is boss_test.json under Configs. Single quotes become double ones to keep the tests
    /// readable, so no value may contain an apostrophe. The folder is deleted even when loading
    /// fails, and the config is used after that, so Load has to read it completely.
    /// </summary>
    private static IBossParametersConfig Read(string members)
    {
        UserFolder folder = UserFolder.Temporary();
        try
        {
            Directory.CreateDirectory(folder.PathOf("Configs"));
            File.WriteAllText(folder.PathOf("Configs/boss_test.json"), $"{{ {members} }}".Replace('\'', '"'));
            return new LocalConfigLoader(new ResourceFiles(folder.Path)).Load<IBossParametersConfig>("test");
        }
        finally
        {
            folder.Delete();
        }
    }
}
