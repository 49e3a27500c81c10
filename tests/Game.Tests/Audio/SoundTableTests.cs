/*
 * Holds the shipped sounds against SoundTable.json, which maps ids to sound paths. The tests read
 * the real resource folder, so a sound or an id added on one side alone fails here.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Framework.Sound.Mixing;
using Brightloom.Vantra.Style.Audio;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Tests.Audio;

public class SoundTableTests
{
    private readonly ResourceFiles resources = new(ResourceFiles.FindFolder());

    [Fact]
    public void Every_id_has_a_sound_and_every_sound_an_id()
    {
        var mix = new SoundMix(resources);
        // Mix snapshots share the table with the sounds: a snapshot named X has to be listed there
        // as Snapshots/X.
        IEnumerable<string> there = [.. new SoundLibrary(resources).Names, .. mix.Snapshots.Keys.Select(name => $"Snapshots/{name}")];

        // Several ids may lead to the same path, hence Distinct on this side.
        Assert.Equal(there.Order(), new SoundTable(resources).Sounds.Values.Select(sound => sound.Path).Distinct().Order());
    }

    [Fact]
    public void Every_sound_can_be_played()
    {
        var library = new SoundLibrary(resources);
        library.LoadAll();

        Assert.NotEmpty(library.Names);
        Assert.All(library.Names, name => Assert.True(new Mixer(library).Play(name)?.IsPlaying));
    }

    [Fact]
    public void No_id_stands_there_twice() => JObject.Parse(
        resources.ReadText("SoundTable.json"), new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });

    [Fact]
    public void No_sound_is_so_loud_that_it_leaves_no_room_for_others()
    {
        // A sound file without a volume fails as well, because casting the missing value to float
        // throws.
        Assert.All(
            resources.In("Sounds").Where(file => !file.EndsWith("Instruments.json", StringComparison.Ordinal)),
            file => Assert.InRange((float)JObject.Parse(resources.ReadText(file))["volume"]!, 0.05f, 0.708f));
    }
}
