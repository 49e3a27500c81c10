/*
 * Shows four chests around the next one to open, claims that one at a click, and keeps a badge
 * with the number that wait. The window stores no progress: Refresh reads it from
 * IProgressionChests, at the start and after each claim. Claim takes the chest first and slides
 * the labels one place to the left; Refresh then puts them back holding the next chests, so the
 * row seems to move on. The opener follows progress and claims through events, without the window.
 */
using System.Globalization;
using System.Numerics;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI.Widgets;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>The chest that the player opens next, between those before and after it.</summary>
public sealed class ProgressionChestsWindow(IProgressionChests chests, IStagesProgressionConfig story) : Window
{
    private const float SlideSeconds = 0.5f;

    /// <summary>Where the chests stand: middle and size. Each moves on to the place before its own.</summary>
    private static readonly (float X, float Scale)[] Places = [(-490, 0.4f), (-262, 0.74f), (0, 1), (262, 0.74f), (490, 0.4f)];

    /// <summary>
    /// One label fewer than places: Refresh puts label i at place i + 1, and the place at -490 is
    /// only where label 0 ends its slide.
    /// </summary>
    private readonly ProgressionChestLabel[] labels = [.. Enumerable.Range(0, Places.Length - 1).Select(_ => new ProgressionChestLabel())];
    private readonly Label currentDescription = new("", TextRoles.Name) { Width = Length.Fill, Wraps = true };
    private readonly RewardsPanel panel = new();
    private readonly ActionButton claimButton = new(Localize.Key("lobby.episode.chest.claim")) { Width = Length.Fill, Tone = ButtonTone.Call, ClicksOnce = true };

    protected override Element Build()
    {
        claimButton.Clicked += () => Claim().Forget();
        return new WindowPanel(Localize.Key("lobby.episode.chest.header"), Close)
        {
            Content =
            [
                new Element { Width = Length.Fill, Height = 400, Clips = true, Content = labels },
                currentDescription,
                new Row(24) { Height = Theme.Cell.Size, Logic = [panel] },
                new Element { Width = Length.Fill, Height = Theme.Button.Height, Content = [claimButton] },
            ],
        };
    }

    protected override void Initialize() => Refresh();

    protected override void OnBackgroundClick() => Close();

    private void Refresh()
    {
        claimButton.Active = chests.HasChestsToClaim;
        claimButton.Renew();
        // Past the last chest the labels, text and rewards stay as they are; only the button has
        // been updated.
        if (chests.FirstUnclaimedChest is not { } current)
        {
            return;
        }

        for (int i = 0; i < labels.Length; i++)
        {
            (float x, float scale) = Places[i + 1];
            labels[i].Offset = new Vector2(x, 0);
            labels[i].Scale = new Vector2(scale);
            // Label 1, in the middle, gets the current chest, and label 0 the one before, already
            // open because chests are claimed in order. At the very first chest label 0 asks for
            // index -1, gets null and hides.
            labels[i].InitWith(chests[current.Index + i - 1], isOpen: i == 0);
        }

        // The row goes one episode past the listed ones: with 10 listed, chests 30 to 32 belong to
        // episode 11, which has no goal to describe yet.
        currentDescription.Text = current.Stage > story.TotalStages ? Localize.Key("info.popup.moreEpisodes") : current.GoalFullDescription();
        panel.InitWith(current.Rewards, animate: false).Forget();
    }

    private async Task Claim()
    {
        // Claims and schedules the save before anything moves, so closing the window during the
        // slide doesn't undo it.
        chests.TryToClaim();
        panel.Clear();
        currentDescription.Text = "";

        // What was in it is shown above this window.
        await WaitForOpened();
        labels[1].Open();
        await Task.WhenAll(labels.Select((label, i) =>
        {
            // Only the move is awaited, as scaling takes equally long. Label 2 goes from 262 at
            // size 0.74 to 0 at size 1, just where Refresh then shows the same chest on label 1.
            label.ScaleTo(Places[i].Scale).For(SlideSeconds).Ease(Ease.InOutQuad).Unscaled();
            return label.MoveTo(new Vector2(Places[i].X, 0)).For(SlideSeconds).Ease(Ease.InOutQuad).Unscaled().Ended;
        }));
        // The window may have been closed during the waits above.
        if (Exists)
        {
            Refresh();
        }
    }
}

/// <summary>A chest, its episode and what it takes.</summary>
internal sealed class ProgressionChestLabel : Column
{
    private readonly Image chest = new("Ui/chest@3", 230);
    private readonly Label stageText = new("", TextRoles.Value);
    private readonly Label goalText = new("", TextRoles.Heading) { Color = Palette.Gold };

    public ProgressionChestLabel()
        : base(spacing: 0)
    {
        Content = [chest, stageText, goalText];
    }

    /// <param name="shown">Null for a place without a chest.</param>
    public void InitWith(ProgressionChest? shown, bool isOpen)
    {
        Active = shown is not null;
        chest.FrameIndex = isOpen ? 1 : 0;
        if (shown is not null)
        {
            stageText.Text = Localize.Key("lobby.battle.episode", shown.Stage);
            goalText.Text = shown.GoalShortDescription();
        }
    }

    public void Open() => chest.FrameIndex = 1;
}

internal static class ProgressionChestsExtensions
{
    private const string ClearKey = "lobby.episode.chest.clear";
    private const string ChestKey = "lobby.episode.chest";
    private const string ChestLastKey = "lobby.episode.chest.last";

    /// <summary>
    /// The third chest of an episode, such as index 5 in episode 2, is for winning, so its minutes
    /// aren't shown.
    /// </summary>
    public static string GoalShortDescription(this ProgressionChest chest) =>
        chest.IsStageCompletionChest ? Localize.Key(ClearKey) : Localize.Key(ChestKey + ".minutes", chest.MinutesLast);

    public static string GoalFullDescription(this ProgressionChest chest) =>
        chest.IsStageCompletionChest ? Localize.Key(ChestLastKey, chest.Stage) : Localize.Key(ChestKey, chest.MinutesLast);
}

/// <summary>On a button: opens the chests, and tells how many wait.</summary>
public sealed class ProgressionChestsOpener(Badge notification) : WindowOpener<ProgressionChestsWindow>
{
    [Inject]
    private IProgressionChests Chests { get; set; } = null!;

    [Inject]
    private IProgressionChestsEventsEmitter ChestEvents { get; set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
        // Both events matter: a run can raise the count, and a claim lowers it.
        Progress.StagesProgressionChanged += OnProgress;
        ChestEvents.ProgressionChestClaimed += Refresh;
    }

    protected override void OnDestroyed()
    {
        Progress.StagesProgressionChanged -= OnProgress;
        ChestEvents.ProgressionChestClaimed -= Refresh;
    }

    private void OnProgress(int lastOpenedEpisode) => Refresh();

    private void Refresh()
    {
        notification.Active = Chests.HasChestsToClaim;
        // With chests reached up to index 5 and index 2 next, this is 5 - 2 + 1 = 4. A count of 0
        // or less is written too, but on an inactive badge.
        notification.Text = Chests.AmountOfChestsToClaim.ToString(CultureInfo.InvariantCulture);
    }
}
