/*
 * Plays each sound of the real resource folder in a mixer of its own; a null from Play fails the
 * check too.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Tests.Sound;

public class GameSoundsTests
{
    [Fact]
    public void Every_sound_of_the_game_can_be_played()
    {
        var library = new SoundLibrary(new ResourceFiles(ResourceFiles.FindFolder()));
        library.LoadAll();

        // Without any names the check below would pass unnoticed.
        Assert.NotEmpty(library.Names);
        Assert.All(library.Names, name => Assert.True(new Mixer(library).Play(name)?.IsPlaying));
    }
}
