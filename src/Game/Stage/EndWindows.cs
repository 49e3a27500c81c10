using System.Globalization;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Views;

namespace Brightloom.Vantra.Stage;

/// <summary>The night is won: a party.</summary>
internal sealed class VictoryWindow : Window<VictoryWindow.Options>
{
    private readonly RewardsPanel rewards = new();

    protected override Element Build() => new WindowPanel(Localize.Key("victory.header"))
    {
        Content =
        [
            new Label(WindowOptions.KilledEnemiesAmount.ToString(CultureInfo.InvariantCulture), TextRoles.Title),
            new Row(24) { Logic = [rewards] },
            new ActionButton(Localize.Key("end.goOn"), Close) { Tone = ButtonTone.Call, Width = Length.Fill, Logic = [new BackButton()] },
        ],
    };

    protected override void OnWindowOpened() => rewards.InitWith(WindowOptions.Rewards, animate: true).Forget();

    public sealed record Options(IReadOnlyList<Reward> Rewards, int KilledEnemiesAmount) : IWindowOptions<VictoryWindow>;
}

/// <summary>The lantern has gone out, for this night.</summary>
internal sealed class DefeatWindow(IBestStageTimeProvider best, IGameStageDirector director) : Window<DefeatWindow.Options>
{
    private readonly RewardsPanel rewards = new();

    protected override Element Build()
    {
        var lasted = TimeSpan.FromSeconds(WindowOptions.SecondsLasted);
        TimeSpan record = best.CurrentLevelIsLast ? best.CurrentStageBestTime : TimeSpan.FromSeconds(director.Duration);
        bool isRecord = record < lasted;
        return new WindowPanel(Localize.Key("defeat.header"))
        {
            Content =
            [
                new Label(Clock(lasted), TextRoles.Title),
                new Label(Localize.Key(isRecord ? "defeat.newRecord" : "defeat.record", Clock(isRecord ? lasted : record)), TextRoles.Name),
                new Label(WindowOptions.KilledEnemiesAmount.ToString(CultureInfo.InvariantCulture), TextRoles.Value),
                new Row(24) { Logic = [rewards] },
                new ActionButton(Localize.Key("end.goOn"), Close) { Tone = ButtonTone.Call, Width = Length.Fill, Logic = [new BackButton()] },
            ],
        };
    }

    protected override void OnWindowOpened() => rewards.InitWith(WindowOptions.Rewards, animate: true).Forget();

    private static string Clock(TimeSpan time) => $"{time.Minutes:00}:{time.Seconds:00}";

    public sealed record Options(IReadOnlyList<Reward> Rewards, int SecondsLasted, int KilledEnemiesAmount) : IWindowOptions<DefeatWindow>;
}
