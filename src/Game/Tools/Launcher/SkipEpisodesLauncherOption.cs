using Brightloom.Framework.LauncherOptions;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Starts the game as if the player had come to a later episode.</summary>
[Install]
internal sealed class SkipEpisodesLauncherOption : LauncherOption<LauncherTextItem>
{
    public override bool IsOptional => true;

    /// <summary>Null when the player's own progress counts.</summary>
    public int? Episode => Item is { IsEnabled: true, IntValue: > 0 and var episode } ? episode : null;

    protected override LauncherTextItem CreateItem() => new()
    {
        Id = "episodes_skip",
        Description = "Episode to jump to",
        EnablerDescription = "Skip till some episode",
        DefaultValue = "1",
        IsNumber = true,
    };
}
