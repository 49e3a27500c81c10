using Brightloom.Vantra.Battle.Rules.Bosses;
using Brightloom.Vantra.Battle.Rules.Episodes;

namespace Brightloom.Vantra.Stage;

/// <summary>Whoever reads the log of a game that broke sees how far its bosses had come.</summary>
internal sealed class BossLog(BossInfoProvider boss, IGameStageDirector director) : IBossFightListener, IBossDeathListener
{
    public void OnStartFight() => Write("spawned");

    public void OnEndFight() => Write("fight_end");

    public void BossKilled() => Write("killed");

    private void Write(string happened) =>
        Log.Info(director.IsLastBoss ? $"[last_boss_{happened}]" : $"[boss_{happened} {boss.BossIndex}]");
}
