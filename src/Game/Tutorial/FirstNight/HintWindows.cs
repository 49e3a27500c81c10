using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Battle.Rules.Episodes;

namespace Brightloom.Vantra.Tutorial.FirstNight;

/// <summary>A few words under the upper edge while the player does what they say. The fight goes on, and every touch goes through.</summary>
internal abstract class HintWindow(string textKey, WaveAnnouncements announcements) : Window
{
    private readonly Column words = new(6) { Anchor = At.Top, Margin = new Edges(0, 230, 0, 0) };

    protected override WindowBackground Background => WindowBackground.None;

    protected override UiFader Fader { get; } = new AlphaFader();

    /// <summary>Below the words; null for none.</summary>
    protected abstract Element? Picture { get; }

    protected override Element Build()
    {
        words.Attach(new Header(Localize.Key(textKey)));
        if (Picture is { } picture)
        {
            words.Attach(picture);
        }

        // Who comes is announced in the same place, and goes before.
        var place = new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            BlocksInput = false,
            Opacity = 0,
            Content = [words],
            Logic = [new SeenWhile(() => announcements.Current is null)],
        };
        return new Element { Width = Length.Fill, Height = Length.Fill, BlocksInput = false, Content = [place] };
    }

    protected override void Initialize() => words.PopIn();

    /// <summary>The back key is for the fight, from the first moment on.</summary>
    protected override bool OnBackPressed() => false;
}

/// <summary>How to run: a hand shows it where the thumb will be.</summary>
internal sealed class TutorialStep1Window(Waits waits, WaveAnnouncements announcements) : HintWindow("tutorial.run", announcements)
{
    private const float TimeBeforeClosing = 0.8f;
    private const float Pull = 110;
    private static readonly Vector2[] Way = [new(Pull, 0), new(0, -Pull), new(-Pull, 0), new(0, Pull)];

    private readonly Element joystick = new() { Width = 320, Height = 320, Anchor = At.Bottom, Margin = new Edges(0, 0, 0, 140) };
    private readonly Element thumb = new() { Width = 140, Height = 140 };

    protected override Element? Picture => null;

    /// <summary>The player knows now, and has their own thumb there.</summary>
    public async Task HideJoystickAndClose()
    {
        _ = joystick.FadeTo(0).Unscaled();
        await waits.Seconds(TimeBeforeClosing, Object.Lifetime);
        Close();
    }

    protected override Element Build()
    {
        Element page = base.Build();
        thumb.Attach(new Image("Ui/stick", 140));
        thumb.Attach(new Image("Ui/hand@2", 230) { Offset = new Vector2(22, 118), Rotation = -12 });
        joystick.Attach(new Image("Ui/stick-base", 320));
        joystick.Attach(thumb);
        page.Attach(joystick);
        return page;
    }

    protected override void Initialize()
    {
        base.Initialize();
        Drag(0);
    }

    private void Drag(int leg) => thumb.MoveTo(Way[leg % Way.Length]).For(0.55f).Ease(Ease.InOutSine).Unscaled().Then(() => Drag(leg + 1));
}

/// <summary>What the beaten leave is to be gathered.</summary>
internal sealed class TutorialStep2Window(WaveAnnouncements announcements) : HintWindow("tutorial.gather", announcements)
{
    private readonly Row beads = new(18);

    protected override Element Picture => beads;

    protected override void Initialize()
    {
        base.Initialize();
        for (int i = 0; i < 3; i++)
        {
            Image bead = beads.Attach(new Image($"Drops/bead-{i + 1}@2", 104));
            bead.MoveTo(new Vector2(0, -26)).For(0.4f).After(0.13f * i).Ease(Ease.OutQuad).Yoyo().Unscaled();
        }
    }
}

/// <summary>What gathering is good for: a finger shows the bar that fills.</summary>
internal sealed class TutorialStep3Window(WaveAnnouncements announcements) : HintWindow("tutorial.grow", announcements)
{
    /// <summary>Below the bar, beside the clock.</summary>
    private readonly Image hand = new("Ui/hand", 116) { Anchor = At.TopLeft, Margin = new Edges(250, 84, 0, 0) };

    protected override Element? Picture => null;

    protected override Element Build()
    {
        Element page = base.Build();
        page.Attach(hand);
        return page;
    }

    protected override void Initialize()
    {
        base.Initialize();
        hand.MoveTo(new Vector2(0, 40)).For(0.5f).Ease(Ease.OutSine).Yoyo().Unscaled();
    }
}
