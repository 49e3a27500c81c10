/*
 * Offers an optional launcher entry for a frame limit and applies the chosen number to the screen.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Framework.LauncherOptions;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Shows the game as a slower machine would.</summary>
[Install]
internal sealed class FpsLaunchOption : LauncherOption<LauncherTextItem>
{
    private const int Usual = 60;

    public override bool IsOptional => true;

    [Inject]
    private Screen Screen { get; set; } = null!;

    protected override LauncherTextItem CreateItem() => new()
    {
        Id = "fps",
        Description = "FPS limit value",
        EnablerDescription = "Limit FPS",
        DefaultValue = $"{Usual}",
    };

    /// <summary>
    /// A value of 30 limits the game to 30 frames; 0 or a negative number falls back to the usual
    /// 60.
    /// </summary>
    protected override void Apply(LauncherTextItem chosen) =>
        Screen.FrameLimit = chosen.IntValue > 0 ? chosen.IntValue : Usual;
}
