/*
 * Shows how a run ended: victory or defeat, each with tallies that count up, a rewards panel and a
 * button that closes the window. PartyWindow builds the festive page and leaves the panel to its
 * subclass, while DefeatWindow lays out its own and counts on DefeatPopUp, still open behind it,
 * to show the hero. Build puts the parts together and keeps the rewards panel in a field;
 * OnWindowOpened then starts the counting and fills that panel, so Build must have run. The
 * animations use unscaled time, because StageFlow pauses the run for good before these windows
 * open.
 */
using System.Globalization;
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Rewards.Model;
using Brightloom.Vantra.Meta.Rewards.Views;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Stage;

/// <summary>How the windows at the end of a run share the page: the hero above, and a panel at his feet.</summary>
internal sealed class EndPage : Element
{
    public const float CellSize = 208;
    public const float Gap = 24;
    /// <summary>
    /// PanelFor divides this width so that n cells and the n - 1 gaps between them fit in it. Three
    /// rewards would allow 844 / 3 - 24 = 257 and are held to 208; four get 844 / 4 - 24 = 187, and
    /// 4 * 187 + 3 * 24 is 820 again. No rewards count as one, which avoids a division by zero.
    /// </summary>
    private const float RowWidth = 820;
    private const float HeroSize = 460;

    /// <param name="mood">Null where another window shows him.</param>
    public EndPage(HeroMood? mood)
    {
        Width = Length.Fill;
        Height = 1380;
        // The space above the panel stays free without a hero too, since BelowHero doesn't depend
        // on the mood; the figure in DefeatPopUp shows there.
        if (mood is not null)
        {
            Attach(new HeroFigure(HeroSize) { Mood = mood, Anchor = At.Top });
        }
    }

    /// <summary>For what stands at his feet.</summary>
    public static Edges BelowHero => new(0, HeroSize - 32, 0, 0);

    /// <summary>However many rewards a night brings, they stand side by side.</summary>
    public static RewardsPanel PanelFor(IReadOnlyList<Reward> rewards) => new()
    {
        ShowDelay = 0.18f,
        AreGiven = true,
        CellSize = Math.Min(CellSize, ((RowWidth + Gap) / Math.Max(1, rewards.Count)) - Gap),
    };
}

/// <summary>The hero has fallen, and sits there until the last window of the run closes above him.</summary>
internal sealed class DefeatPopUp : Window
{
    protected override Element Build() => new EndPage(HeroMood.Rests)
    {
        Content = [new Label(Localize.Key("defeat.fallen"), TextRoles.Title) { Width = 940, Anchor = At.Top, Offset = new Vector2(0, -110) }],
    };
}

/// <summary>Base of the windows of a won run: a party, with a panel at the hero's feet.</summary>
internal abstract class PartyWindow<TOptions>(Screen screen, IPictures pictures) : Window<TOptions>
{
    private const float SecondsOfParty = 0.45f;
    private readonly Rays rays = new(1700, Palette.LanternLight.Fade(0.45f)) { Offset = new Vector2(0, -560) };

    protected sealed override Element Build()
    {
        WindowPanel panel = BuildPanel();
        // Position and header size are set here, after BuildPanel, so they override what a
        // subclass chose for them.
        panel.Anchor = At.Top;
        panel.Margin = EndPage.BelowHero;
        panel.Header.Scale = new Vector2(1.3f);
        return new Element
        {
            Logic = [new PlaySoundOnStart("end_pause_snapshot"), new PlaySoundOnStart("victory")],
            Content = [rays, new EndPage(HeroMood.Cheers) { Content = [panel] }],
        };
    }

    protected abstract WindowPanel BuildPanel();

    protected override void Initialize()
    {
        // Celebrate gets its Particles from this object, so they have to be there before the
        // window opens.
        Object.Add(Bursts.AboveWindows(screen));
    }

    protected override void OnWindowOpened() => Celebrate(new Bursts(pictures), left: true);

    /// <summary>Curls of yarn and sparks, now from one side and now from the other.</summary>
    private void Celebrate(Bursts bursts, bool left)
    {
        Vector2 middle = screen.Units / 2;
        Particles particles = Object.Get<Particles>()!;
        particles.Burst(bursts.Unravel, middle + new Vector2(left ? -330 : 330, -560));
        particles.Burst(bursts.Reward, middle + new Vector2(left ? -250 : 250, -620));
        // The tween changes nothing and serves as a timer: after 0.45 seconds the method calls
        // itself for the other side, and so on, with the same Bursts.
        Object.Tween(_ => { }).For(SecondsOfParty).Unscaled().Then(() => Celebrate(bursts, !left));
    }
}

/// <summary>The night is won.</summary>
internal sealed class VictoryWindow(Screen screen, IPictures pictures) : PartyWindow<VictoryWindow.Options>(screen, pictures)
{
    private readonly Tally killed = new("Effects/thread-curl");
    private RewardsPanel rewards = null!;

    protected override WindowPanel BuildPanel() => new(Localize.Key("victory.header"))
    {
        Content =
        [
            killed,
            new Row(EndPage.Gap) { Height = EndPage.CellSize, Logic = [rewards = EndPage.PanelFor(WindowOptions.Rewards)] },
            new GoOnButton(Close),
        ],
    };

    protected override void OnWindowOpened()
    {
        // The base starts the celebration; without this call there would be no bursts.
        base.OnWindowOpened();
        killed.CountTo(WindowOptions.KilledEnemiesAmount);
        rewards.InitWith(WindowOptions.Rewards, animate: true).Forget();
    }

    public sealed record Options(IReadOnlyList<Reward> Rewards, int KilledEnemiesAmount) : IWindowOptions<VictoryWindow>;
}

/// <summary>The lantern has gone out: how long it burned, and that it was worth it.</summary>
internal sealed class DefeatWindow(Screen screen, IPictures pictures, ISoundProvider sounds) : Window<DefeatWindow.Options>
{
    private readonly Tally lasted = Tally.OfTime();
    private readonly Tally killed = new("Effects/thread-curl");
    private readonly Meter way = new(Palette.LanternLight) { Height = 72 };
    private readonly Icon star = new("Ui/star", 150) { Anchor = At.Right, Offset = new Vector2(40, -6), Opacity = 0 };
    private RewardsPanel rewards = null!;

    /// <summary>
    /// Strictly longer: 300 seconds against a record of 300 don't count as a new one.
    /// </summary>
    private bool IsNewRecord => WindowOptions.Record < WindowOptions.SecondsLasted;

    protected override WindowBackground Background => WindowBackground.Clear;

    protected override Element Build()
    {
        way.Label.Style = TextRoles.Value;
        // Borrows the tally's writer so that the record reads like the time lasted, as 02:05 for
        // 125 seconds.
        way.Label.Text = IsNewRecord ? Localize.Key("defeat.newRecord") : Localize.Key("defeat.record", lasted.Write(WindowOptions.Record));
        return new EndPage(mood: null)
        {
            Content =
            [
                new WindowPanel(Localize.Key("defeat.header"))
                {
                    Anchor = At.Top,
                    Margin = EndPage.BelowHero,
                    Content =
                    [
                        new Row(72) { Content = [lasted, killed] },
                        new Element { Width = Length.Fill, Content = [way, star] },
                        new Row(EndPage.Gap) { Height = EndPage.CellSize, Logic = [rewards = EndPage.PanelFor(WindowOptions.Rewards)] },
                        new GoOnButton(Close),
                    ],
                },
            ],
        };
    }

    protected override void Initialize() =>
        Object.Add(Bursts.AboveWindows(screen));

    protected override void OnWindowOpened()
    {
        lasted.CountTo(WindowOptions.SecondsLasted);
        killed.CountTo(WindowOptions.KilledEnemiesAmount);
        // 150 seconds against a record of 200 fill 0.75 of the meter. The floor of 1 keeps a
        // record of zero from dividing zero by zero, and makes the division one of floats.
        float share = IsNewRecord ? 1 : WindowOptions.SecondsLasted / Math.Max(1f, WindowOptions.Record);
        // The meter takes as long as the tallies, so the star appears when the counting is done.
        way.Tween(now => way.Value = share * now).For(Tally.Seconds).Unscaled().Then(ShowRecord);
        rewards.InitWith(WindowOptions.Rewards, animate: true).Forget();
    }

    private void ShowRecord()
    {
        if (IsNewRecord)
        {
            star.PopIn();
            sounds.TryPlaySound("new_record");
            Object.Get<Particles>()!.Burst(new Bursts(pictures).Reward, star.BoundsOnCanvas().Center);
        }
    }

    /// <param name="Record">The seconds to beat.</param>
    public sealed record Options(IReadOnlyList<Reward> Rewards, int SecondsLasted, int Record, int KilledEnemiesAmount) : IWindowOptions<DefeatWindow>;
}

/// <summary>A number beside a picture that counts up before the player's eyes.</summary>
internal sealed class Tally : Row
{
    public const float Seconds = 0.9f;
    private readonly Label number;

    public Tally(string icon, Func<int, string>? write = null)
        : base(20)
    {
        // Has to be set before the label is made, which asks it for the text of zero.
        Write = write ?? (amount => amount.ToString(CultureInfo.InvariantCulture));
        Content = [new Icon(icon, 110), number = new Label(Write(0), TextRoles.Title)];
    }

    public Func<int, string> Write { get; }

    /// <summary>
    /// Minutes and seconds with two digits each: 754 seconds give 754 / 60 = 12 and 754 % 60 = 34,
    /// so 12:34.
    /// </summary>
    public static Tally OfTime() => new("Ui/lantern", seconds => $"{seconds / 60 % 60:00}:{seconds % 60:00}");

    /// <summary>
    /// The share runs from 0 to 1 and the cast cuts fractions off, so 7 at a share of 0.5 shows 3,
    /// and the full amount appears at the end.
    /// </summary>
    public void CountTo(int amount) => this.Tween(share => number.Text = Write((int)(amount * share))).For(Seconds).Ease(Ease.OutQuad).Unscaled();
}

/// <summary>The way back into the town.</summary>
internal sealed class GoOnButton : ActionButton
{
    public GoOnButton(Action clicked)
        : base(Localize.Key("end.goOn"), clicked)
    {
        Tone = ButtonTone.Call;
        Width = Length.Fill;
        Add(new BackButton());
    }
}
