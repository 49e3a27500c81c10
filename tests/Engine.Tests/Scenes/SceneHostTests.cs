/*
 * Checks how scenes are loaded, searched and unloaded by the scene host. The constructor registers
 * two small scenes under their names, and the tests load them into a headless loop. Marks are
 * components with a name, by which a test sees what a look-up has found and in which order.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Tasks;

namespace Brightloom.Engine.Tests.Scenes;

public sealed class SceneHostTests
{
    private readonly GameLoop loop = new(Platform.Headless());

    public SceneHostTests()
    {
        loop.Scenes.Register("Lobby", scene => scene.Attach(new SceneObject("shop")).Add(new Mark("lobby")));
        loop.Scenes.Register("Stage", scene =>
        {
            // Boss is active itself but stands below an inactive object, so only look-ups that
            // include inactive ones may find it.
            SceneObject hidden = scene.Attach(new SceneObject("hidden") { Active = false });
            hidden.Attach(new SceneObject("boss")).Add(new Mark("boss"));
            scene.Attach(new SceneObject("hero")).Add(new Mark("hero"));
        });
    }

    [Fact]
    public void Scenes_load_beside_each_other_and_look_ups_go_through_all_of_them()
    {
        Scene lobby = loop.Scenes.Load("Lobby");
        Scene stage = loop.Scenes.Load("Stage");
        loop.Scenes.Survivors.Attach(new SceneObject()).Add(new Mark("survivor"));

        // The order follows the loading of the scenes and then the tree inside each, with the
        // survivors last. Boss therefore comes before hero.
        Assert.Equal(["lobby", "hero", "survivor"], Names(false));
        Assert.Equal(["lobby", "boss", "hero", "survivor"], Names(true));
        Assert.Equal("hero", stage.FindBelow<Mark>()[0].Name);
        Assert.Equal("boss", stage.Find("hidden/boss")?.Get<Mark>()?.Name);
        Assert.Same(stage, stage.Find("hidden/boss")!.FindAbove<Scene>());
        Assert.Same(lobby, loop.Scenes.Active);

        // A destroyed object drops out of every look-up at once, without a step.
        lobby.Children[0].Destroy();
        Assert.Equal("hero", loop.Scenes.First<Mark>()?.Name);
        Assert.Null(lobby.Find("shop"));
    }

    [Fact]
    public void Whoever_awaits_the_end_of_a_scene_goes_on_when_all_of_it_is_gone()
    {
        using var log = new LogLines();
        Scene lobby = loop.Scenes.Load("Lobby");
        // The object starts in the lobby and is moved out before the unloading, so it must outlive
        // the scene.
        SceneObject survivor = loop.Scenes.Survivors.Attach(lobby.Attach(new SceneObject()));
        Mark mark = loop.Scenes.First<Mark>()!;
        string told = "";
        loop.Scenes.Unloaded += _ => throw new InvalidOperationException("a bad listener");
        // Change runs up to its await within this call. The lobby is thus already gone from
        // Loaded, while told stays empty until a step has destroyed its components.
        Change().Forget();

        Assert.False(mark.Exists);
        Assert.Empty(loop.Scenes.Loaded);
        Assert.Equal("", told);
        loop.Step();
        Assert.Equal("Destroyed, then Stage", told);
        Assert.True(survivor.Exists);
        Assert.Single(log.With("a bad listener"));

        async Task Change()
        {
            await loop.Scenes.Unload(lobby);
            told = $"{mark.State}, then {loop.Scenes.Load("Stage").Name}";
        }
    }

    [Fact]
    public void An_unknown_scene_is_answered_with_those_that_are_there()
    {
        // Names are compared with their case, so "lobby" doesn't find "Lobby".
        string message = Assert.Throws<ArgumentException>(() => loop.Scenes.Load("lobby")).Message;

        Assert.Contains("Lobby, Stage", message);
    }

    private List<string> Names(bool includeInactive) => loop.Scenes.All<Mark>(includeInactive).ConvertAll(mark => mark.Name);

    private sealed class Mark(string name) : Component
    {
        public string Name { get; } = name;
    }
}
