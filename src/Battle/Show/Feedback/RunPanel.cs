using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Style.Look;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>What the player has won in this run so far, along the upper edge; the middle is the clock's, and the corner to the right is left free.</summary>
public sealed class RunPanel : Column
{
    private const float Corner = 184;

    public RunPanel(Container services)
        : base(4)
    {
        Anchor = At.Top;
        Width = Length.Fill;
        Margin = new Edges(20, 30, Corner, 0);
        BlocksInput = false;
        Attach(services.Create<ExperienceBar>());
        bool hasGold = services.Resolve<IStageSelector>().Stage?.Mode.HasGold ?? true;

        // Not in the first night: it pays the same whatever the hero finds.
        var gold = new Row(14) { Anchor = At.Left, Active = hasGold, Content = [new Icon("Ui/gold", 56), services.Create<GoldCounter>()], Logic = [new DisableOnTutorial()] };
        Attach(new Element
        {
            Width = Length.Fill,
            Margin = new Edges(18, 0),
            Content = [gold, new Row(14) { Anchor = At.Right, Content = [new Icon("Effects/thread-curl", 52), services.Create<KillCounter>()] }],
        });
    }
}
