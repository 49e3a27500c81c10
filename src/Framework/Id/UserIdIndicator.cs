/*
 * Shows the player's id on a label once the scene named in the constructor is there. Enabling
 * clears the label, then either fills it at once or waits for the scene host's Loading event;
 * disabling ends the wait. A click puts the id on the clipboard.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;
using Keystave.Injection;

namespace Brightloom.Framework.Id;

/// <summary>Writes the player's id on the label it is on, from the moment a scene is loaded. A click copies the id.</summary>
public sealed class UserIdIndicator(string activateSceneName) : Component
{
    [Inject]
    private IUserIdProvider UserIdProvider { get; set; } = null!;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    [Inject]
    private Platform Platform { get; set; } = null!;

    private Label Label => (Label)Object;

    /// <summary>
    /// Copies the bare id, without the "id:" that the label shows.
    /// </summary>
    protected override void OnCreated() => Label.Touch.Clicked += _ => Platform.Clipboard.Text = UserIdProvider.GetUserId();

    protected override void OnEnabled()
    {
        Label.Text = "";
        if (Scenes.Find(activateSceneName) is { } scene)
        {
            Show(scene);
        }
        else
        {
            Scenes.Loading += Show;
        }
    }

    /// <summary>
    /// Changes nothing if OnEnabled found the scene and didn't subscribe.
    /// </summary>
    protected override void OnDisabled() => Scenes.Loading -= Show;

    private void Show(Scene scene)
    {
        // Loading can report other scenes too, which must not fill the label.
        if (scene.Name == activateSceneName)
        {
            Label.Text = "id:" + UserIdProvider.GetUserId();
        }
    }
}
