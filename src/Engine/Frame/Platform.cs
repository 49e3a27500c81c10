using Brightloom.Engine.Drawing;
using Brightloom.Engine.Input;
using Brightloom.Engine.Notifications;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;

namespace Brightloom.Engine.Frame;

/// <summary>What the game is given by the machine it runs on.</summary>
/// <param name="Renderer">Null without a window: then nothing is painted.</param>
public sealed record Platform(Screen Screen, IRenderer? Renderer, IPictures Pictures, IGlyphs Glyphs, ISoundDevice Sound)
{
    /// <summary>A machine that shows and plays nothing.</summary>
    public static Platform Headless() => new(new Screen(), null, new BlankPictures(), new BlankGlyphs(), new SilentSound());

    public IClipboard Clipboard { get; init; } = new OwnClipboard();

    /// <summary>The clock on the wall, for what goes on while nobody plays. Everything else goes by the frame's clock.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Calls the player back while the game is in the background.</summary>
    public INotices Notices { get; init; } = new NoNotices();

    /// <summary>The language of the player's system: "de", "pt-BR".</summary>
    public string Language { get; init; } = "en";

    /// <summary>Shows a page in the player's browser. False if there is none.</summary>
    public Func<Uri, Task<bool>> OpenWebPage { get; init; } = static page =>
    {
        Log.Info($"Here a browser would open {page}");
        return Task.FromResult(true);
    };

    /// <summary>Whether the machine has a network that leads to the internet. It answers at once, without asking any host.</summary>
    public Func<bool> HasNetwork { get; init; } = static () => true;

    /// <summary>What ships with the game.</summary>
    public ResourceFiles Resources { get => field ??= new ResourceFiles(ResourceFiles.FindFolder()); init; }

    /// <summary>Where the player's data goes; whoever gives none, such as a test, gets a folder that ends with the program.</summary>
    public UserFolder Folder { get => field ??= UserFolder.Temporary(); init; }
}
