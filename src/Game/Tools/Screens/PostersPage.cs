/*
 * Shows the posters in a grid and keeps them all moving. OnStart draws each poster once and keeps
 * its moving picture in a list; Update then poses those same pictures from the clock, each looping
 * over its own duration. A tap on the grid asks the advertiser for an ad.
 */
using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Ads;
using Brightloom.Vantra.Posters;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>All posters side by side, again and again; a tap shows the next one as the player sees it.</summary>
internal sealed class PostersPage : Component, IUpdated
{
    private readonly List<MovingPicture> scenes = [];
    private double start;

    [Inject]
    private IAdvertiser Advertiser { get; set; } = null!;

    [Inject]
    private FrameClock Clock { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        foreach (MovingPicture scene in scenes)
        {
            // A scene of 4 seconds is posed at 1.5 when 9.5 have passed. Unscaled time keeps the
            // posters moving whatever the game's time scale, and the cast to float comes last, so
            // that a large clock value costs no precision.
            scene.Pose((float)((clock.UnscaledNow - start) % scene.Duration));
        }
    }

    protected override void OnStart()
    {
        start = Clock.UnscaledNow;
        var page = new Grid(3, 20);
        foreach (Poster poster in PosterBook.All)
        {
            MovingPicture scene = poster.Draw();
            scenes.Add(scene);
            // The sheet is drawn at about a third of its size to fit the cell, and holds the very
            // scene that Update poses.
            page.Attach(new Element { Width = 340, Height = 486, Content = [new PosterSheet(poster.Id, scene) { Scale = new Vector2(0.34f) }] });
        }

        page.Touch.Clicked += _ => Advertiser.TryShowAd(null).Forget();
        Object.Attach(page);
    }
}
