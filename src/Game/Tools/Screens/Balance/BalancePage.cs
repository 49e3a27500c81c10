using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Tools.Screens.Balance;

/// <summary>
/// What each skill is worth at each level against three crowds. It fights once a frame and shows the charts grow, then says
/// which rules of the balance don't hold.
/// </summary>
internal sealed class BalancePage : Component, IUpdated
{
    private const int Columns = 2;

    /// <summary>One for each of the standard crowds.</summary>
    private static readonly Color[] CrowdColors = [Palette.Gem, Palette.Good, Palette.Gold];

    private readonly BalanceTable table = new();
    private readonly Label verdict = new("", TextRoles.Note) { Width = Length.Fill, Wraps = true };
    private BalanceChart[] charts = [];

    public void Update(FrameClock clock)
    {
        if (!table.MeasureNext())
        {
            return;
        }

        foreach (BalanceChart chart in charts)
        {
            chart.Progress = table.Progress;
        }

        verdict.Text = table.Progress < 1 ? $"{table.Progress:P0} of the fights are over"
            : table.FindProblems().ToArray() is { Length: > 0 } problems ? string.Join("\n", problems)
            : "All rules of the balance hold.";
    }

    protected override void OnCreated()
    {
        charts =
        [
            .. SkillTypes.All.Where(type => type is { IsActive: true, IsEvolution: false }).Select(type => new BalanceChart(table, type, CrowdColors)),
        ];
        Object.Attach(new Column(14)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            MaxSize = new(1080, 4000),
            Padding = new Edges(40, 30, 40, 24),
            Content =
            [
                new Header("Balance"),
                new Row(40) { Content = [.. StandardCrowd.All.Select((crowd, i) => new Label(crowd.Name, TextRoles.Note with { Color = CrowdColors[i] }))] },
                .. charts.Chunk(Columns).Select(pair => new Row(16) { Width = Length.Fill, Height = Length.Fill, Content = pair }),
                verdict,
            ],
        });
    }
}
