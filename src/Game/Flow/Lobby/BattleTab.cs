using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Meta.Watch;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>The gate of the town: from here the player goes into battle.</summary>
internal sealed class BattleTab : LobbyTab
{
    public BattleTab()
        : base(LobbyTabType.Battle, "Ui/lantern", new Town.Place("Lobby/gate", Palette.LanternLight))
    {
        var price = new Price();
        var button = new ActionButton(Localize.Key("lobby.battle.start"))
        {
            Tone = ButtonTone.Call,
            Width = 620,
            Height = 184,
            Anchor = At.Bottom,
            Margin = new Edges(0, 0, 0, 64),
            Content = [price],
            Logic = [new StartBattleButton(price), new Beckoning()],
        };
        button.Label!.Style = TextRoles.Heading with { Size = 68 };
        Content =
        [
            new Element { Anchor = At.Top, Margin = new Edges(0, 284, 0, 0), Logic = [new CurrentEpisodePanel()] },
            new Watchman { Anchor = At.Bottom, Offset = new Vector2(-370, -268) },
            button,
        ];
    }

    /// <summary>Draws the eye without shouting: a small swell every few seconds.</summary>
    private sealed class Beckoning : Component
    {
        protected override void OnEnabled() => Wait();

        protected override void OnDisabled()
        {
            Object.StopTweens();
            ((Element)Object).Scale = Vector2.One;
        }

        private void Wait() => Object.Tween(_ => { }).For(2.6f).Unscaled().Then(() =>
        {
            ((Element)Object).ScaleTo(1.05f).For(0.5f).Ease(Curve.Punch(2, 0.5f)).Unscaled();
            Wait();
        });
    }
}
