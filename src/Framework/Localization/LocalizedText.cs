using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Text;

namespace Brightloom.Framework.Localization;

/// <summary>
/// Keeps the label it is on in the player's language:
/// <c>new Label("", TextRoles.Body) { Logic = [new LocalizedText("pause.info")] }</c>
/// </summary>
public sealed class LocalizedText(string key, params object?[] args) : Component
{
    public string Key => key;

    protected override void OnEnabled()
    {
        Localize.Changed += Show;
        Show();
    }

    protected override void OnDisabled() => Localize.Changed -= Show;

    private void Show() => ((Label)Object).Text = args.Length == 0 ? Localize.Key(key) : Localize.Key(key, args);
}
