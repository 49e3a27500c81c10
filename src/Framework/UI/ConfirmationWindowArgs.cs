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

    /// <summary>The window stays after an answer; then <see cref="OnOk"/> may run again and again.</summary>
    public bool DoNotCloseAfterSelect { get; init; }

    /// <summary>At every press of Yes.</summary>
    public Action? OnOk { get; init; }

    /// <summary>No comes first.</summary>
    public bool ReorderButtons { get; init; }
}
