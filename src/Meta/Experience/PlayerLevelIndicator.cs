using System.Globalization;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Shows the player's level and the way to the next one, from 0 to 1.</summary>
public interface IPlayerLevelView
{
    void Init(int level, float progress);

    void UpdateLevel(int level);

    /// <summary>Over when the bar has moved there.</summary>
    Task UpdateProgress(float progress);
}

/// <summary>Where a view of the player's level reports. Only the one that came last is kept up to date.</summary>
public interface IPlayerLevelViewRegistry
{
    void RegisterView(IPlayerLevelView view);

    void UnregisterView(IPlayerLevelView view);
}

/// <summary>The player's level on a star, and a bar that fills on the way to the next one.</summary>
public sealed class PlayerLevelIndicator : Element, IPlayerLevelView
{
    private readonly Meter progress = new(Color.Hex("#FF8FD8")) { Margin = new Edges(64, 0, 0, 0) };
    private readonly Label levelText = new("", TextRoles.Value);

    public PlayerLevelIndicator()
    {
        Height = 116;
        Content =
        [
            progress,
            new Element { Anchor = At.Left, Content = [new Icon("Ui/star", 128), levelText] },
        ];
        Add(new ExperienceRewardGoal());
        Add(new Registration(this));
    }

    public void Init(int level, float share)
    {
        UpdateLevel(level);
        progress.Value = share;
    }

    public void UpdateLevel(int level) => levelText.Text = level.ToString(CultureInfo.InvariantCulture);

    public Task UpdateProgress(float share)
    {
        float before = progress.Value;
        return progress.Tween(way => progress.Value = float.Lerp(before, share, way)).For(0.3f).Unscaled().Ended;
    }

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Ui/pill"), progress.Frame.Shrink(-4), Palette.PanelEdge);

    private sealed class Registration(PlayerLevelIndicator indicator) : Component
    {
        [Inject]
        private IPlayerLevelViewRegistry Registry { get; set; } = null!;

        protected override void OnStart()
        {
            Registry.RegisterView(indicator);

            // Before any farewell: a celebration that ends with the lobby must not begin the next one.
            Object.Lifetime.Register(() => Registry.UnregisterView(indicator));
        }
    }
}

/// <summary>While nobody can see the player's level.</summary>
internal sealed class NullPlayerLevelView : IPlayerLevelView
{
    public void Init(int level, float progress)
    {
    }

    public void UpdateLevel(int level)
    {
    }

    public Task UpdateProgress(float progress) => Task.CompletedTask;
}
