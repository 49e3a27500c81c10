using Brightloom.Framework.Tutorial;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>The loom makes the hero stronger: the first thing to do with the gold of the first night.</summary>
[Tutorial]
internal sealed class StatsEvolutionTutorial() : LobbyTutorial("evo_stats")
{
    /// <summary>Before all others.</summary>
    public override Priority Priority => Priority.Highest + 1;

    public override bool BlocksSave => true;

    protected override void PrepareSteps()
    {
        AddStep("Evolutions unlocked", "evolve_unlocked").Announce(Feature);
        AddStep("Evo button", "evo_open", isTechnical: true).Tap("evo_button");
        AddStep("Fight button", "fight_open").WithDelay(1).Tap("fight");
        AddStep("Play button", "start_episode").Tap("play");
    }
}
