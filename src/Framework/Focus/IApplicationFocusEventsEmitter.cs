namespace Brightloom.Framework.Focus;

/// <summary>Tells when the game goes to the background or comes back.</summary>
public interface IApplicationFocusEventsEmitter
{
    event Action<bool>? ApplicationPaused;

    event Action<bool>? ApplicationFocused;
}
