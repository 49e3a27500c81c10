using System.Globalization;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Keystave;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>Shows developers how hard the run is.</summary>
[AppFeature]
public sealed class StageShowGraphsFeature : AppFeature
{
    public override string Id => "feature.stage.showGraphs";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;
}

/// <summary>
/// The damage a second that the hero deals, what his hits would be worth against endless health, and what it would take to
/// keep all away from him; below, how many times more he needs than he has.
/// </summary>
internal sealed class ComplexityGraphs : Column
{
    private const float Period = 1;

    public ComplexityGraphs(PlayerDamageProvider damage, RequiredDpsProvider required, IFeatureSet features)
        : base(12)
    {
        Anchor = At.BottomLeft;
        Margin = 24;
        Width = 460;
        BlocksInput = false;
        var scale = new GraphScale(1.5f);
        Graph[] graphs =
        [
            new("dealt", Palette.Gold, scale, () => damage.Actual.GetPerSecond(Period)),
            new("worth", Palette.SoftText, scale, () => damage.Full.GetPerSecond(Period)),
            new("required", Color.Hex("#FF3B5C"), scale, required.GetCurrentRequiredDps),
            new("required / dealt", Color.White, new GraphScale(2), GetComplexity),
        ];
        Content = [.. graphs];
        Add(new Sampler(this, graphs, features.GetFeature<StageShowGraphsFeature>()!));

        float GetComplexity() => damage.Actual.GetPerSecond(Period) is > 0 and var dealt ? required.GetCurrentRequiredDps() / dealt : 0;
    }

    /// <summary>Costs nothing while nobody looks.</summary>
    private sealed class Sampler(ComplexityGraphs panel, Graph[] graphs, AppFeature feature) : Component, IUpdated
    {
        private const int StepsBetweenPoints = 6;

        public void Update(FrameClock clock)
        {
            panel.Opacity = feature.IsSuspended ? 0 : 1;
            if (!feature.IsSuspended && clock.Step % StepsBetweenPoints == 0)
            {
                Array.ForEach(graphs, graph => graph.AddPoint());
            }
        }
    }
}

/// <summary>What several graphs are drawn against, so that they can be compared.</summary>
/// <param name="room">How many times the greatest value fits.</param>
internal sealed class GraphScale(float room)
{
    private readonly List<Graph> graphs = [];

    public float Amplitude => Math.Max(1, room * graphs.Max(graph => graph.MaxPoint));

    public void Add(Graph graph) => graphs.Add(graph);
}

/// <summary>A value over the last seconds, the newest at the right, and as a number.</summary>
internal sealed class Graph : Element
{
    private const int Resolution = 150;

    private readonly Queue<float> points = new(Resolution + 1);
    private readonly Label value = new("", TextRoles.SmallValue) { Anchor = At.TopRight };
    private readonly Color color;
    private readonly GraphScale scale;
    private readonly Func<float> calculate;

    public Graph(string name, Color color, GraphScale scale, Func<float> calculate)
    {
        (this.color, this.scale, this.calculate) = (color, scale, calculate);
        scale.Add(this);
        Width = Length.Fill;
        Height = 110;
        Padding = new Edges(12, 4, 12, 4);
        Content = [new Label(name, TextRoles.Note with { Color = color }) { Anchor = At.TopLeft }, value];
    }

    public float MaxPoint => points.Count > 0 ? points.Max() : 0;

    public void AddPoint()
    {
        points.Enqueue(calculate());
        if (points.Count > Resolution)
        {
            points.Dequeue();
        }

        value.Text = points.Last().ToString("F2", CultureInfo.InvariantCulture);
    }

    protected override void Paint(Painter painter)
    {
        painter.Fill(new Rect(0, 0, Size.X, Size.Y), Palette.Night.Fade(0.7f));
        float width = Size.X / Resolution, amplitude = scale.Amplitude, x = Size.X - (points.Count * width);
        foreach (float point in points)
        {
            float height = Size.Y * point / amplitude;
            painter.Fill(new Rect(x, Size.Y - height, width, height), color.Fade(0.6f));
            x += width;
        }
    }
}
