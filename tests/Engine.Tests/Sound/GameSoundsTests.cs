using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Tests.Sound;

public class GameSoundsTests
{
    [Fact]
    public void Every_sound_of_the_game_can_be_played()
    {
        string root = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(root, "resources")))
        {
            root = Path.GetDirectoryName(root)!;
        }

        var library = new SoundLibrary(Path.Combine(root, "resources", "Sounds"));
        library.PrepareAll();
        var mixer = new Mixer(library);

        Assert.NotEmpty(library.Names);
        Assert.All(library.Names, name => Assert.True(mixer.Play(name)?.IsPlaying));
    }
}
