namespace Brightloom.Framework.UI;

/// <summary>A question to the player. All texts are keys of the localization.</summary>
public sealed record ConfirmationWindowArgs
{
    public string TitleKey { get; init; } = "";

    public string BodyKey { get; init; } = "";

    public bool AllowNo { get; init; }

    public string YesKey { get; init; } = "button.ok";

    public string NoKey { get; init; } = "button.ok";

    /// <summary>A tap beside the window, or the back key, cancels.</summary>
    public bool CancelOnBackgroundClick { get; init; }

    /// <summary>The window stays after an answer; then <see cref="OnOk"/> and <see cref="OnCancel"/> may run again and again.</summary>
    public bool DoNotCloseAfterSelect { get; init; }

    /// <summary>It stays when its scene ends, such as the loading picture, until the player has answered.</summary>
    public bool OutlivesScene { get; init; }

    /// <summary>At every press of Yes.</summary>
    public Action? OnOk { get; init; }

    /// <summary>Every time the player cancels.</summary>
    public Action? OnCancel { get; init; }

    /// <summary>No comes first.</summary>
    public bool ReorderButtons { get; init; }
}
