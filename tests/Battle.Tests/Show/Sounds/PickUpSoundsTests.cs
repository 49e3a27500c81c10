/*
 * Drops beads with pauses between them and checks the pitch of each pick-up sound.
 */
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Tests.Show.Sounds;

public sealed class PickUpSoundsTests
{
    [Fact]
    public void Beads_in_a_row_climb_a_scale_that_begins_anew_after_a_rest()
    {
        var speaker = new RecordedSpeaker();
        using var battle = new TestBattle(speaker: speaker);
        foreach (int pause in (int[])[0, 12, 12, 60])
        {
            battle.Steps(pause);
            battle.World.Create(battle.Get<DropTemplates>().Get(ExpDropType.Tiny));
        }

        battle.Steps(60);
        Assert.Equal(Enumerable.Repeat("Battle/bead", 4), speaker.Played);
        // Turns pitch factors into semitones: a factor of about 1.122 gives 2. Pauses of 12 steps
        // climb by 2, one of 60 starts again at 0.
        Assert.Equal([0, 2, 4, 0], speaker.Pitches.Select(pitch => (int)MathF.Round(12 * MathF.Log2(pitch))));
    }
}
