/*
 * Checks that a scene object follows the alerters it is bound to by id. The alerters are
 * registered with the provider first, then a scene is loaded whose AlerterView names both ids, and
 * from there each Set raises the event that makes the view update its marker.
 */
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Alerter;

namespace Brightloom.Framework.Tests.Alerter;

public sealed class AlerterTests
{
    private TestGame Game => field ??= new();

    [Fact]
    public void A_marker_shows_while_any_of_its_alerters_calls()
    {
        var perks = new Condition("Perks");
        var stats = new Condition("StatEvolve");
        IAlertProvider provider = Game.Resolve<IAlertProvider>();
        provider.RegisterAlerter(perks);
        provider.RegisterAlerter(stats);
        SceneObject marker = null!;
        Game.Loop.Scenes.Register("Lobby", scene =>
        {
            marker = scene.Attach(new SceneObject());
            scene.Add(new AlerterView(marker, "Perks", "StatEvolve"));
        });
        Scene lobby = Game.Loop.Scenes.Load("Lobby");
        Game.Loop.Step();
        Assert.False(marker.Active);

        stats.Set(true);
        Assert.True(marker.Active);
        perks.Set(true);
        // One of the two still calls, so the marker has to stay: the view combines the states
        // instead of copying the latest one.
        stats.Set(false);
        Assert.True(marker.Active);
        perks.Set(false);
        Assert.False(marker.Active);

        Game.Loop.Scenes.Unload(lobby);
        Game.Loop.Step();
        stats.Set(true);
        // The scene is gone, so an alerter that calls now must no longer reach the marker.
        Assert.False(marker.Active);
        Assert.Throws<ArgumentException>(() => provider.CanBeAlerted("Perk"));
    }

    private sealed class Condition(string id) : IAlerter
    {
        public event Action? AlerterUpdated;

        public string Id => id;

        public bool Alerted { get; private set; }

        /// <summary>
        /// The state changes before the event, because listeners read Alerted when they are told.
        /// </summary>
        public void Set(bool alerted)
        {
            Alerted = alerted;
            AlerterUpdated?.Invoke();
        }
    }
}
