using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>What the sample battle says about itself, at the upper edge.</summary>
internal sealed class SamplePanel : Panel
{
    public SamplePanel()
        : base(10)
    {
        Width = Length.Fill;
        MaxSize = new(1000, 600);
        Margin = 24;
        Anchor = At.Top;
        Attach(Health);
        Attach(Numbers);
        Attach(new Label("X strike   E elite   C more creeps   V fewer   Space pause", TextRoles.Note));
    }

    public Meter Health { get; } = new(Palette.Good);

    public Label Numbers { get; } = new("", TextRoles.Value);
}
