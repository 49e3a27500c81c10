using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Tutorial.FirstNight;

/// <summary>The first night is won, even by who has fallen in it. It doesn't count for the story.</summary>
internal sealed class TutorialBattleEndProcessor(IWindowBuilder windows, IWindowCloser closer, ITutorialEpisodeConfig config) : IBattleEndProcessor
{
    public Priority Priority => Priority.High;

    public bool CanProcess(StageData stage) => stage.Id == config.StageId;

    public void Settle(BattleEndArgs end)
    {
    }

    public void TakeBack()
    {
    }

    /// <summary>The tutor gives the rewards, also to those who close the game before this.</summary>
    public Task Show(BattleEndArgs end)
    {
        closer.CloseWindow<DefeatPopUp>();
        return windows.Open(new VictoryWindow.Options([.. config.Rewards.Select(reward => reward.CreateReward())], end.EnemiesKilled)).WaitForClosed();
    }
}
