using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tests.UI;

/// <summary>A button of 200 x 200 in the middle of the screen that closes it; a tap beside it does too.</summary>
internal class SampleWindow : Window
{
    public int Clicks { get; private set; }

    public int TapsBeside { get; private set; }

    protected override Element Build() => new Button(OnClick) { Width = 200, Height = 200, Logic = [new BackButton()] };

    protected override void OnBackgroundClick()
    {
        TapsBeside++;
        Close();
    }

    private void OnClick()
    {
        Clicks++;
        Close();
    }
}

/// <summary>Hides the window below.</summary>
internal sealed class CoveringWindow : SampleWindow
{
    protected override bool HideUnderlyingWindows => true;
}

/// <summary>Outlives its scene and lies above all windows of scenes.</summary>
internal class LastingWindow : SampleWindow
{
    protected override UiRootType RootType => UiRootType.Global;
}

internal sealed class LastingCoveringWindow : LastingWindow
{
    protected override bool HideUnderlyingWindows => true;
}

internal sealed class StaticWindow : SampleWindow
{
    protected override bool IsStatic => true;
}

/// <summary>Lies beside the others, without a way out: the back key isn't for it.</summary>
internal sealed class NoticeWindow : Window
{
    protected override WindowBackground Background => WindowBackground.None;

    protected override Element Build() => new() { Width = 10, Height = 10, Anchor = At.TopLeft };
}

internal sealed class TitledWindow : Window<TitledWindow.Options>
{
    public string? Title { get; private set; }

    protected override Element Build() => WindowOptions.Title.Length > 0
        ? new Element(Title = WindowOptions.Title)
        : throw new ArgumentException("A window needs a title.");

    public readonly record struct Options(string Title) : IWindowOptions<TitledWindow>;
}
