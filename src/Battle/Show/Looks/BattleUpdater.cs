using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets a battle run with the game for as long as this is active.</summary>
public sealed class BattleUpdater(GameLoop loop, BattleRun battle) : Component
{
    protected override void OnEnabled() => loop.Simulating += Update;

    protected override void OnDisabled() => loop.Simulating -= Update;

    private void Update(FrameClock clock) => battle.Update(clock.Delta);
}
