using Brightloom.Framework.LauncherOptions;

namespace Brightloom.Vantra.Tools.Saves;

/// <summary>Starts the game like one that was never played; <see cref="TryDeleteSaveCommand"/> sees to it.</summary>
[Install]
internal sealed class SaveLauncherOptions : LauncherOption<LauncherButtonItem>
{
    protected override LauncherButtonItem CreateItem() => new() { Id = "reset_save", Description = "Reset Save" };
}
