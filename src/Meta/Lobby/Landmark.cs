using System.Numerics;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Alerter;
using Brightloom.Framework.UI.Widgets;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>
/// Something small in the town that belongs to a feature and opens its window. It is there as soon as the feature is
/// unlocked, and sways while an <see cref="IAlerter"/> with the feature's id calls for the player.
/// </summary>
/// <typeparam name="TWindow">The window.</typeparam>
public sealed class Landmark<TWindow> : Button
    where TWindow : Window
{
    private readonly Image picture;
    private readonly Badge badge = new() { Offset = new Vector2(0, -6) };

    /// <param name="picture">It hangs from its upper edge.</param>
    /// <param name="feature">Its id. The name below the picture is the text "feature." with the id.</param>
    public Landmark(string picture, string feature)
    {
        Width = 176;
        Height = 190;
        Content =
        [
            this.picture = new Image(picture, 150) { Anchor = At.Top, Pivot = At.Top },
            new Caption { Anchor = At.Bottom, Content = [new Label(Localize.Key("feature." + feature), TextRoles.SmallValue)] },
            badge,
        ];
        Logic = [new TapButton(), new WindowOpener<TWindow>(), new FeatureAnchor(feature), new AlerterView(badge, feature), new Sway(this)];
    }

    /// <summary>It may be as wide as the picture, and stays readable.</summary>
    private sealed class Caption : EdgeMark;

    private sealed class Sway(Landmark<TWindow> landmark) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            float swing = landmark.badge.Active ? 5 * MathF.Sin((float)clock.UnscaledNow * 3.2f) : 0;
            landmark.picture.Rotation = swing;
            landmark.picture.Scale = new Vector2(1 - (0.06f * landmark.Pressure));
        }
    }
}
