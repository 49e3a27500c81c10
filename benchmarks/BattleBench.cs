/*
 * Measures steps and pictures of sample fights that differ in the number of enemies, beads and
 * weapons. The fights are kept between measurements, so later lines continue with a battle that
 * earlier lines have already moved on.
 */
using Brightloom.Bench.Harness;
using Brightloom.Bench.Samples;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Bench;

/// <summary>A whole step of the game in a crowded battle.</summary>
internal static class BattleBench
{
    public static void Run(BenchTable table)
    {
        var small = new Fight(1000);
        var usual = new Fight(3000);
        var great = new Fight(10_000);
        table.Timed("a step with 1,000 enemies", small.Advance, goalMilliseconds: 1.5, repeats: 61);
        table.Timed("a step with 3,000 enemies", usual.Advance, goalMilliseconds: 4, repeats: 61);
        usual.ListSystems(table, count: 12);
        table.Allocates("  bytes a step", usual.Advance);
        // A second fight of the same size takes the beads, so that the usual one stays without
        // scattered beads as the baseline.
        var rich = new Fight(3000);
        rich.ScatterBeads(3000);
        table.Compare("  with 3,000 beads on the ground against none", rich.Advance, usual.Advance, goal: 1.1, repeats: 201);
        table.Allocates("  bytes a step", rich.Advance);
        var armed = new Fight(3000, new Skill(SkillTypes.Pistol, SkillTypes.Pistol.MaxLevel));
        table.Timed("  with the weapon that shoots most", armed.Advance, goalMilliseconds: 5, repeats: 61);
        table.Allocates("  bytes a step", armed.Advance);
        SkillType[] build =
        [
            SkillTypes.Pistol, SkillTypes.ThornGlobe, SkillTypes.Molotov, SkillTypes.Mine, SkillTypes.LaserChaser, SkillTypes.OrbitBlades,
            SkillTypes.IncreaseSkillRange, SkillTypes.UpdateSkillDuration, SkillTypes.ReduceCooldown,
        ];
        // Each skill enters at its own highest level, whatever that is for its type.
        var full = new Fight(3000, Array.ConvertAll(build, type => new Skill(type, type.MaxLevel)));
        table.Timed("  with six weapons and skills at their best", full.Advance, goalMilliseconds: 6, repeats: 61);
        full.ListSystems(table, count: 12);
        table.Allocates("  bytes a step", full.Advance);
        // This paints the fight in the state in which the steps above have left it.
        table.Timed("a picture of 3,000 enemies", usual.Paint, goalMilliseconds: 2, repeats: 61);
        table.Allocates("  bytes a picture", usual.Paint);
        table.Timed("a step with 10,000 enemies", great.Advance, goalMilliseconds: 15, repeats: 61);
        // Both sides move 10,000 enemies in total, so a ratio of 1 would mean that the cost grows
        // in line with the number.
        table.Compare("10,000 enemies against ten steps of 1,000", great.Advance, BenchTable.Times(10, small.Advance), goal: 1.5);
    }
}
