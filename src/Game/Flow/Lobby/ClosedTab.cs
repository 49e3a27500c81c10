/*
 * Builds a lobby place whose content is one window panel at the bottom: the place's title, a text
 * on what is coming and an OpensSoon element. The text's key is TextKey with ".soon" behind it.
 */
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>A place that isn't open yet: says what there will be.</summary>
internal sealed class ClosedTab : LobbyTab
{
    public ClosedTab(LobbyTabType type, string icon, Town.Place place)
        : base(type, icon, place)
    {
        Attach(new WindowPanel(Title, spacing: 28)
        {
            Anchor = At.Bottom,
            Margin = new Edges(0, 0, 0, 44),
            Content =
            [
                new Label(Localize.Key(TextKey + ".soon"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
                new OpensSoon(),
            ],
        });
    }
}
