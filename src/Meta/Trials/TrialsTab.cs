/*
 * Builds the lobby tab for the trials and handles the taps in it. Whenever TrialsPanel is enabled
 * it throws away what it showed and builds either a sign, while the feature is locked, or a tower
 * with a scroll list. The list asks TrialsPanel.Show to fill each cell by its index in the
 * episodes list, and the cell passes the states on to its three items. A tap goes back the same
 * way, from the item through the cell's callback to OnClicked, which notifies, claims or opens the
 * info window. A claim raises TrialsStageUpdated, and that refreshes the list.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Lobby;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Trials;

/// <summary>The bell tower. Whoever has won enough nights sees it from near by, with a storey for each of them.</summary>
public sealed class TrialsTab : LobbyTab
{
    public TrialsTab()
        : base(LobbyTabType.Trials, "Lobby/icon-bell", new Town.Place("Lobby/tower", Color.Hex("#8BD450")))
    {
        Logic = [new TrialsPanel(this)];
    }

    /// <summary>For who comes too early.</summary>
    internal WindowPanel BuildSign(int opensInEpisode) => new(Title, spacing: 28)
    {
        Anchor = At.Bottom,
        Margin = new Edges(0, 0, 0, 44),
        Content =
        [
            new Label(Localize.Key("trials.closed"), TextRoles.Name) { Width = Length.Fill, Wraps = true, LineSpacing = 1.1f },
            new Row(16)
            {
                Content =
                [
                    new Icon("Ui/lock", 64),
                    new Label(Localize.Key("trials.opens", opensInEpisode), TextRoles.Value) { Color = Palette.Gold },
                ],
            },
        ],
    };
}

/// <summary>Shows the trials of all nights that the player has won, the latest at the top, and what each holds or pays.</summary>
internal sealed class TrialsPanel(TrialsTab tab) : Component
{
    /// <summary>
    /// The sign or the tower that is attached now. It is destroyed before the next one is attached,
    /// so the two never stand together.
    /// </summary>
    private Element? shown;
    private ScrollList<TrialsCell>? list;
    /// <summary>
    /// Latest night first. The index of a cell in the list is an index in here, so the list's Count
    /// must be that of this collection.
    /// </summary>
    private IReadOnlyList<IEpisodeInfo> episodes = [];
    /// <summary>
    /// The info window opened last. It is kept after it closes, so its state has to be checked
    /// before it is used again.
    /// </summary>
    private TrialsInfoWindow? info;

    [Inject]
    private IMetaFeatureRegistry Features { get; set; } = null!;

    [Inject]
    private IStagesProgressionConfig Story { get; set; } = null!;

    [Inject]
    private ICurrentEpisodeProvider Progress { get; set; } = null!;

    [Inject]
    private ITrialsProgression Trials { get; set; } = null!;

    [Inject]
    private ITrialsEventEmitter TrialsEvents { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private IQuickPopUp PopUp { get; set; } = null!;

    /// <summary>
    /// Bound to the panel's whole life rather than to its being enabled, and undone in OnDestroyed.
    /// Without that the event would keep calling a destroyed panel.
    /// </summary>
    protected override void OnCreated() => TrialsEvents.TrialsStageUpdated += Refresh;

    protected override void OnDestroyed() => TrialsEvents.TrialsStageUpdated -= Refresh;

    /// <summary>The player comes here, perhaps with another night won.</summary>
    protected override void OnEnabled()
    {
        TrialsMetaFeature feature = Features.GetAll<TrialsMetaFeature>().Single();
        shown?.Destroy();
        shown = tab.Attach<Element>(feature.IsUnlocked ? BuildTower() : tab.BuildSign(feature.UnlockInEpisode));
        // Null as long as only the sign has been built, and then there is nothing to scroll.
        if (list is not null)
        {
            // Whole storeys, and above the topical one what comes next.
            list.LayOutNow();
            // One storey less than the topical one: with index 3 the list scrolls to 2 * 520 =
            // 1040, where storey 2 begins, and storey 3 follows below it.
            list.ScrollTo((FindTopical() - 1) * TrialsCell.Tall, seconds: 0);
        }
    }

    private Tower BuildTower()
    {
        // The last opened night is included although it is not won yet. If the story lists its
        // stages in ascending order and 5 is the last opened, the result is 5, 4, 3, 2, 1, and
        // index 0 is the closed storey.
        int last = Progress.LastOpenedEpisode.Number;

        // One more than can be played tells how to get it.
        episodes = [.. Story.AllStages().Where(episode => episode.Number <= last).Reverse()];
        list = new ScrollList<TrialsCell>(() => new TrialsCell(OnClicked), Show)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            CellLength = TrialsCell.Tall,
            Count = episodes.Count,
        };
        return new Tower(list);
    }

    private void Show(TrialsCell cell, int index)
    {
        IEpisodeInfo episode = episodes[index];
        // Strictly smaller, so the last opened night gets null and is drawn as closed. Trials.Get
        // must not be called for it, since Get adds a record for an unknown episode with the first
        // difficulty already opened.
        cell.Show(episode, episode.Number < Progress.LastOpenedEpisode.Number ? Trials.Get(episode.Id) : null);
    }

    private void Refresh(TrialProgression changed) => list?.Refresh();

    /// <summary>Where there is something to collect, or where the player was last.</summary>
    private int FindTopical()
    {
        // A trial with something to collect goes before the current one. If several have
        // something, LastOrDefault takes the one whose record was added last, which need not be
        // the latest night. An id that is not among the episodes gives -1, and Max turns that into
        // 0, the top storey.
        List<string> ids = [.. episodes.Select(episode => episode.Id)];
        string? topical = Trials.AllTrials.LastOrDefault(trial => trial.Difficulties.Exists(difficulty => difficulty.State == TrialProgressionState.Completed))
            ?.EpisodeId;
        return Math.Max(0, ids.IndexOf(topical ?? Trials.Current?.Id ?? ""));
    }

    private void OnClicked(IEpisodeInfo episode, int difficulty)
    {
        // The state is read at the time of the tap and not taken from the cell. After a claim it
        // is Claimed, so a further tap opens the window instead of claiming again.
        switch (Trials.Get(episode.Id).Difficulties[difficulty].State)
        {
            case TrialProgressionState.Locked:
                PopUp.Notify(Localize.Key("info.popup.trials"));
                break;
            // Claim moves the state on, pays, and raises TrialsStageUpdated, so the cells are
            // redrawn through Refresh and nothing has to be done here.
            case TrialProgressionState.Completed:
                Trials.Claim(episode.Id, difficulty);
                break;
            // Opened and Claimed both end here, so a trial that has been paid can be played again.
            default:
                // However fast the player taps, there is only one.
                info = info is { Exists: true, IsClosing: false } ? info : Windows.Open(new TrialsInfoWindow.Options(episode, difficulty));
                break;
        }
    }

    /// <summary>The eaves hang over the wall.</summary>
    private sealed class Tower : TabFront
    {
        public Tower(Element storeys)
        {
            Content =
            [
                new Element { Width = Length.Fill, Height = Length.Fill, Padding = new Edges(0, 94, 0, 0), Content = [storeys] },
                new Image("Trials/roof") { Width = Length.Fill, Anchor = At.Top },
            ];
        }

        /// <summary>
        /// The wall begins at 84, ten above the storeys with their padding of 94. The same 84 is
        /// taken off the height, so the wall ends at the lower edge of the element.
        /// </summary>
        protected override void Paint(Painter painter) => painter.Fill(new Rect(0, 84, Size.X, Size.Y - 84), Color.Hex("#3D4C93"));
    }
}

/// <summary>One storey: a window for each difficulty of a night.</summary>
internal sealed class TrialsCell : Element
{
    /// <summary>
    /// Both the CellLength of the list and the unit of the scroll position in OnEnabled. The two
    /// must agree, or the list would stop in the middle of a storey.
    /// </summary>
    public const float Tall = 520;
    private static readonly Edges AboveLedge = new(0, 0, 0, 58);
    private readonly Label levelName = new("", TextRoles.Heading) { Anchor = At.Top, Margin = new Edges(0, 16, 0, 0) };
    /// <summary>
    /// Stands in for the row of items while the night is not won. Show keeps exactly one of the two
    /// visible.
    /// </summary>
    private readonly EpisodePreview closed = new(size: TrialsCellItem.SizeOfNight)
    {
        Anchor = At.Bottom,
        Margin = AboveLedge,
        Tint = TrialsCellItem.Dark,
    };


    /// <param name="clicked">The player wants to go into a trial of a night.</param>
    public TrialsCell(Action<IEpisodeInfo, int> clicked)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        closed.Attach(new Icon("Ui/lock", 110));
        // Episode is read when the player taps, not when the item is made, so a cell that is
        // filled again for another index passes on the night it shows by then. It is null until
        // the first Show. The number of items has to match the difficulties of a TrialProgression,
        // since Show uses one index for both; loading drops saved trials with another count.
        Items = [.. Enumerable.Range(0, 3).Select(difficulty => new TrialsCellItem(difficulty, () => clicked(Episode!, difficulty)))];
        Content =
        [
            new Image("Trials/floor") { Width = Length.Fill, Height = Length.Fill, Stretches = true },
            levelName,
            closed,
            new Row(28) { Anchor = At.Bottom, Margin = AboveLedge, Content = [.. Items] },
        ];
    }

    public IEpisodeInfo? Episode { get; private set; }

    public IReadOnlyList<TrialsCellItem> Items { get; }

    /// <param name="trial">Null for a night that is still to be won.</param>
    public void Show(IEpisodeInfo shown, TrialProgression? trial)
    {
        Episode = shown;
        levelName.Text = trial is null
            ? Localize.Key("header.locked.episode", shown.Number)
            : $"{shown.Number}. {Localize.Key(shown.Id)}";
        closed.Episode = shown;
        closed.Active = trial is null;
        // Active is set in both directions, because the same cell may show a won night after a
        // closed one. Without a trial the items are only hidden and keep their last state.
        for (int i = 0; i < Items.Count; i++)
        {
            Items[i].Active = trial is not null;
            if (trial is not null)
            {
                Items[i].Show(shown, trial.Difficulties[i].State);
            }
        }
    }
}

/// <summary>Who waits in a trial, before the night in which he does, and the chest that he guards.</summary>
internal sealed class TrialsCellItem : Button
{
    public const float SizeOfNight = 0.62f;
    public static readonly Color Dark = Color.Hex("#4A4272");
    private readonly int difficulty;
    private readonly EpisodePreview background = new(size: SizeOfNight);
    private readonly Knot monster;
    private readonly Image chest;
    private readonly Icon padlock = new("Ui/lock", 110);
    private readonly Icon tick = new("Ui/check", 84) { Anchor = At.BottomRight };
    /// <summary>
    /// Copied from the last Show. Appeal and the animation in Life read it, so it changes only
    /// together with the pictures.
    /// </summary>
    private TrialProgressionState state;

    public TrialsCellItem(int difficulty, Action clicked)
        : base(clicked)
    {
        this.difficulty = difficulty;
        Content =
        [
            background,
            monster = new Knot(difficulty, 208) { Anchor = At.Bottom, Offset = new Vector2(-24, -14) },
            chest = new Image(TrialsChestRewardsPresenter.PictureOf(difficulty), 116)
            {
                Anchor = At.BottomRight,
                Offset = new Vector2(6, 8),
                Pivot = At.Bottom,
                Content = [new Badge()],
            },
            padlock,
            tick,
        ];
        Logic = [new TapButton(), new Life(this)];
    }

    public void Show(IEpisodeInfo episode, TrialProgressionState shown)
    {
        state = shown;
        background.Episode = episode;
        background.Tint = monster.Tint = chest.Tint = state == TrialProgressionState.Locked ? Dark : Color.White;
        // Relies on the order of the enum: Completed and Claimed count as beaten, Locked and
        // Opened don't.
        monster.IsBeaten = state >= TrialProgressionState.Completed;
        padlock.Active = state == TrialProgressionState.Locked;
        tick.Active = state == TrialProgressionState.Claimed;
        // The tick takes the place of the chest once it is claimed, so one of the two is always
        // shown.
        chest.Active = !tick.Active;
        // The first child is the Badge that the constructor puts into the chest. An element placed
        // before it would be switched instead.
        chest.Children[0].Active = state == TrialProgressionState.Completed;
    }

    protected override int Appeal => state switch
    {
        TrialProgressionState.Completed => 2,
        TrialProgressionState.Opened => 1,
        _ => 0,
    };

    /// <summary>
    /// Shrinks both axes alike: a Pressure of 1 gives a scale of 0.95.
    /// </summary>
    protected override void OnPressure() => Scale = new Vector2(1 - (0.05f * Pressure));

    /// <summary>He breathes. A chest that is to be had can't keep still.</summary>
    private sealed class Life(TrialsCellItem item) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            // Each difficulty is 2.2 radians ahead of the one before, so the three knots of a
            // storey don't breathe in step.
            float way = (float)(clock.UnscaledNow + item.difficulty) * 2.2f;
            float breath = item.state == TrialProgressionState.Locked ? 0 : 0.025f * MathF.Sin(way);
            // Width and height change in opposite directions: at the peak the knot is 0.975 wide
            // and 1.025 tall. For a locked trial breath is 0 and the scale stays 1.
            item.monster.Scale = new Vector2(1 - breath, 1 + breath);
            // Twice as fast as the breath, with the negative half of the wave cut off, so the
            // chest stretches and then rests for as long. At the peak it is 0.94 wide and 1.12
            // tall. In other states joy is 0, which also brings a chest back to its normal scale
            // after the claim.
            float joy = item.state == TrialProgressionState.Completed ? Math.Max(0, MathF.Sin(way * 2)) : 0;
            item.chest.Scale = new Vector2(1 - (0.06f * joy), 1 + (0.12f * joy));
        }
    }
}

/// <summary>A living knot, as hard to untie as the trial that he is in. A beaten one sleeps.</summary>
public sealed class Knot : Image
{
    /// <summary>
    /// The distance in frames between a waking knot and the same one asleep.
    /// </summary>
    private const int Difficulties = 3;
    private readonly int difficulty;

    public Knot(int difficulty, float size)
        : base("Trials/knot", size)
    {
        this.difficulty = difficulty;
        Pivot = At.Bottom;
        // Goes through the setter to choose the first frame, so the difficulty must be stored
        // before.
        IsBeaten = false;
    }

    /// <summary>
    /// Frames 0 to 2 are the waking knots by difficulty, 3 to 5 the beaten ones: difficulty 1 gives
    /// frame 1, or 4 once beaten.
    /// </summary>
    public bool IsBeaten { set => FrameIndex = difficulty + (value ? Difficulties : 0); }
}
