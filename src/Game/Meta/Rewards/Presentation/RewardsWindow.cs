using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Look;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Views;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>What the player gets, one reward after the other; then a tap anywhere, or the back key, goes on.</summary>
internal sealed class RewardsWindow : Window<RewardsWindow.Options>
{
    private readonly RewardsPanel panel = new() { CellSize = 208, ShowDelay = 0.14f };
    private readonly Label hint = new(Localize.Key("rewards.goOn"), TextRoles.Value) { Opacity = 0 };
    private Button whole = null!;
    private bool isFilling;

    public IReadOnlyList<RewardView> Views => panel.Views;

    /// <summary>Several at once are seen one after the other.</summary>
    protected override bool HideUnderlyingWindows => true;

    protected override Element Build()
    {
        // All the rest lies on the button, so a tap beside a reward is one on it.
        whole = new Button(Close) { Width = Length.Fill, Height = Length.Fill, Interactable = false, Logic = [new BackButton()] };
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                whole,
                new Image("Effects/glow", 1500) { Tint = Palette.Gold.Fade(0.35f) },
                new Column(56)
                {
                    Width = Length.Fill,
                    Content =
                    [
                        new Header(Localize.Key("rewards.header")),
                        new Grid(4, 28) { Justify = Justify.Center, Logic = [panel] },
                        hint,
                    ],
                },
            ],
        };
    }

    protected override void OnWindowOpened()
    {
        if (!isFilling)
        {
            isFilling = true;
            Fill().Forget();
        }
    }

    private async Task Fill()
    {
        try
        {
            await panel.InitWith(WindowOptions.Rewards, animate: true);
        }
        finally
        {
            whole.Interactable = true;
            _ = hint.FadeTo(1).For(0.5f).Unscaled();
        }
    }

    public sealed record Options(IReadOnlyList<Reward> Rewards) : IWindowOptions<RewardsWindow>;
}
