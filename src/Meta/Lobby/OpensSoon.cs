namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>The padlock on what isn't there yet.</summary>
public sealed class OpensSoon : Row
{
    public OpensSoon()
        : base(spacing: 16)
    {
        Content = [new Icon("Ui/lock", 64), new Label(Localize.Key("lobby.soon"), TextRoles.Value) { Color = Palette.Gold }];
    }
}
