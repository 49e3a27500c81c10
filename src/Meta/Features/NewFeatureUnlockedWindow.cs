/*
 * Announces the feature whose id is in the Options and ends by sending its icon to the feature's
 * view in the lobby. Build lays out the parts, Initialize adds the particles and pops the icon in,
 * and the button starts CloseWithAnimation. That looks for the view, awaits FlyTo if there is an
 * active one, and closes the window in either case.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Features;

/// <summary>Shows a new feature of the lobby; its picture then flies to where the feature is found from now on.</summary>
public sealed class NewFeatureUnlockedWindow(IIconsProvider icons, ISoundProvider sounds, SceneHost scenes, Screen screen, IPictures pictures, Waits waits)
    : Window<NewFeatureUnlockedWindow.Options>
{
    private const float FlightSeconds = 0.6f;
    private readonly Veil veil = new();
    private readonly Rays rays = new(1500, Palette.LanternLight.Fade(0.45f));
    private readonly Column texts = new(36);
    private Icon icon = null!;

    protected override Element Build()
    {
        // The id must match the text keys: "daily_bounties" needs "feature.daily_bounties" and
        // "feature.daily_bounties.about".
        string key = "feature." + WindowOptions.Feature;
        icon = new Icon(icons.GetIconFor(key) + "@4", 400);
        var closeButton = new ActionButton(Localize.Key("feature.show"))
        {
            Tone = ButtonTone.Call,
            Width = 620,
            ClicksOnce = true,
            Logic = [new BackButton()],
        };
        closeButton.Clicked += () => CloseWithAnimation().Forget();
        texts.Attach(new Label(Localize.Key("feature.new"), TextRoles.Title));
        // Keeps room for the icon, which stands outside the column so that it can fly on while the
        // texts fade.
        texts.Attach(new Element { Height = 440 });
        texts.Attach(new Header(Localize.Key(key)));
        texts.Attach(new Label(Localize.Key(key + ".about"), TextRoles.Name) { Width = 860, Height = 110, Wraps = true });
        texts.Attach(closeButton);
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic = [new PlaySoundOnStart("level_achieved")],
            Content = [veil, rays, texts, icon],
        };
    }

    protected override void Initialize()
    {
        Object.Add(Bursts.AboveWindows(screen));
        icon.Offset = new Vector2(0, -193);
        icon.PopIn();
    }

    private async Task CloseWithAnimation()
    {
        sounds.TryPlaySound("new_feature_collect");
        if (scenes.FindViewsOf(WindowOptions.Feature).FirstOrDefault() is { } anchor)
        {
            anchor.UpdateView(true);
            await waits.NextFrame();
            // The place is read only after the update and a frame's wait; if it is missing or
            // inactive, the flight is left out.
            if (anchor.Object is Element { IsActive: true } place)
            {
                await FlyTo(place.BoundsOnCanvas().Center);
            }
        }

        Close();
    }

    private async Task FlyTo(Vector2 goal)
    {
        _ = texts.FadeTo(0).For(0.2f).Unscaled();
        _ = rays.FadeTo(0).For(0.2f).Unscaled();
        _ = veil.FadeTo(0).For(0.2f).Unscaled();
        _ = icon.ScaleTo(0.28f).For(FlightSeconds).Ease(Ease.InQuad).Unscaled();
        // The offset grows by the distance between the two centres: from (500, 300) to a goal at
        // (800, 900), an offset of (0, -193) becomes (300, 407). Only this motion is awaited; the
        // others run beside it and end no later.
        await icon.MoveTo(icon.Offset + goal - icon.BoundsOnCanvas().Center).For(FlightSeconds).Ease(Ease.InOutQuad).Unscaled().Ended;
        Object.Get<Particles>()?.Burst(new Bursts(pictures).Reward, goal);
        icon.Opacity = 0;
        // The burst belongs to this window, so the window stays a moment longer to let it be seen.
        await waits.UnscaledSeconds(0.3f);
    }

    public sealed record Options(string Feature) : IWindowOptions<NewFeatureUnlockedWindow>;
}
