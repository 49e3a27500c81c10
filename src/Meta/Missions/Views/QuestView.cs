/*
 * Shows quests as a column of cards and keeps it in step with their provider. The container
 * listens to Updated, drops the cards of quests that are gone, makes those that are missing, puts
 * all in order and lets moved ones glide. A card doesn't listen to its quest; it changes only when
 * the container calls its Refresh. A claim goes from the card through the container to the
 * provider, whose Updated refreshes the cards before the claim returns.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>The card of a quest: what to do, how far it is, what it pays, and the way there.</summary>
internal sealed class QuestView : Element
{
    private const float ButtonWidth = 210;
    private const float ButtonHeight = 112;
    private readonly Label text = new("", TextRoles.Name) { Width = Length.Fill, Wraps = true, Anchor = At.Left };
    private readonly Meter progress = new(Palette.Gem) { Height = 48 };
    private readonly RewardsPanel rewards = new() { CellSize = 112 };
    private readonly ActionButton goButton;
    private readonly ActionButton claimButton;
    private readonly Icon completed = new("Ui/check", 96);
    private readonly Element action;
    /// <summary>
    /// Settled once for the life of the card; the route isn't looked up again.
    /// </summary>
    private readonly bool canNavigate;
    /// <summary>
    /// The list that the panel was last filled with; null before the first Refresh.
    /// </summary>
    private IReadOnlyList<Reward>? shownRewards;

    /// <param name="claim">The player wants the reward.</param>
    /// <param name="navigate">The player wants to go where it can be done; null if that is nowhere.</param>
    public QuestView(Quest quest, Action claim, Action? navigate)
    {
        Quest = quest;
        canNavigate = navigate is not null;
        Width = Length.Fill;
        Padding = new Edges(28, 20, 24, 26);
        goButton = new ActionButton(Localize.Key("quests.go"), navigate) { Width = ButtonWidth, Height = ButtonHeight };
        claimButton = new ActionButton(Localize.Key("quests.claim"), claim) { Width = ButtonWidth, Height = ButtonHeight, Tone = ButtonTone.Yes };
        // The three share one place of fixed width, and Refresh decides which of them is seen.
        action = new Element { Width = ButtonWidth, Content = [goButton, claimButton, completed] };
        Content =
        [
            new Column(12)
            {
                Width = Length.Fill,
                Content =
                [
                    text,
                    new Row(20)
                    {
                        Width = Length.Fill,
                        Content =
                        [
                            new Row(12) { Logic = [rewards] },
                            progress,
                            new ActionButton(icon: "Ui/check", clicked: CompleteNow)
                            {
                                Width = ButtonHeight,
                                Height = ButtonHeight,
                                MinSize = default,
                                Logic = [new DebugQuestElements()],
                            },
                            action,
                        ],
                    },
                ],
            },
        ];
    }

    public Quest Quest { get; }

    public void Refresh()
    {
        bool isDone = Quest.IsClaimedAllRewards;
        bool canClaim = Quest.HasNotClaimedReward;
        text.Text = Quest.Text;
        progress.Most = Quest.TargetValue;
        progress.Value = Quest.CurrentValue;
        progress.Color = canClaim ? Palette.Good : Palette.Gem;
        progress.Label.Text = Quest.Progress;
        // The way there is offered only while there is nothing to claim and something left to do.
        goButton.Active = canNavigate && !canClaim && !isDone;
        claimButton.Active = canClaim;
        completed.Active = isDone;
        // Without a route, a reward or a check mark the whole place goes, so that no gap of 210
        // stays beside the meter.
        action.Active = canNavigate || canClaim || isDone;
        Opacity = isDone ? 0.55f : 1;
        // Compares the list objects, not what is in them: the panel is built again only when the
        // quest hands out another list, not at every step of progress.
        if (shownRewards != Quest.Rewards)
        {
            shownRewards = Quest.Rewards;
            rewards.InitWith(shownRewards, animate: false).Forget();
        }

        // Paint reads the quest itself, so the gold rim would stay as it was without this.
        Invalidate(Change.Look);
    }

    public void TakeKeyboard() => Canvas!.Ui.Focus.Set(claimButton);

    private void CompleteNow()
    {
        if (!Quest.IsCompleted)
        {
            // Adds just what is missing: at 3 of 10 that is 7.
            Quest.Add(Quest.TargetValue - Quest.CurrentValue);
        }
    }

    protected override void Paint(Painter painter)
    {
        Picture block = painter.Pictures.Get("Ui/block");
        var whole = new Rect(0, 0, Size.X, Size.Y);
        if (Quest.HasNotClaimedReward)
        {
            // Gold fills the whole card first; the block drawn over it is 6 smaller on each side,
            // which leaves a rim.
            painter.Draw(block, whole, Palette.Gold, 1.35f);
            whole = whole.Shrink(6);
        }

        painter.Draw(block, whole, Palette.Raised);
    }
}

/// <summary>On a column: keeps a card in it for each quest, those to be claimed above.</summary>
/// <param name="choose">Some of them; null for all.</param>
internal sealed class QuestsContainer(IQuestsProvider quests, Func<IEnumerable<Quest>>? choose = null) : Component
{
    private const float GlideSeconds = 0.3f;

    /// <summary>Whoever collects one reward after the other taps once too often: that tap must not lead away.</summary>
    private const double StaySeconds = 0.7;
    private readonly Dictionary<Quest, QuestView> cards = [];
    /// <summary>
    /// Finished from the start, so the way is open until the first claim.
    /// </summary>
    private Task stay = Task.CompletedTask;

    [Inject]
    private IQuestRouting Routing { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    public void Refresh()
    {
        // The order of this array becomes the order of the cards. Items is sorted anew at each
        // call, so it is read once here.
        Quest[] shown = [.. choose?.Invoke() ?? quests.Items];
        // Copied before the loop, which removes from the dictionary that is being read.
        foreach (Quest gone in cards.Keys.Except(shown).ToArray())
        {
            cards[gone].Destroy();
            cards.Remove(gone);
        }

        // Noted before any card is made or moved. New cards are missing here, so they appear in
        // place without a glide.
        Dictionary<QuestView, float> places = cards.Values.ToDictionary(card => card, card => card.Frame.Y);
        for (int i = 0; i < shown.Length; i++)
        {
            QuestView card = cards.GetValueOrDefault(shown[i]) ?? Create(shown[i]);
            card.Index = i;
            card.Refresh();
        }

        Glide(places);
    }

    protected override void OnCreated()
    {
        quests.Updated += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => quests.Updated -= Refresh;

    private QuestView Create(Quest quest)
    {
        // Null for a quest without a route, which keeps the card's go button hidden.
        var card = new QuestView(quest, Claim, Routing.HasRoute(quest) ? Navigate : null);
        cards.Add(quest, card);
        return Object.Attach(card);

        void Claim()
        {
            // Asked before the claim, because the refresh it sets off can hide the very button
            // that the keyboard is on.
            bool isByKeys = ((Element)Object).Canvas!.Ui.ButtonOfKeyboard is not null;
            // Each claim replaces the wait: after claims at 0 and 0.5 seconds, the way is closed
            // until 1.2.
            stay = Waits.UnscaledSeconds(StaySeconds, Object.Lifetime);
            quests.ClaimReward(quest);
            if (isByKeys)
            {
                // The cards are already in their new order, since the claim has run Refresh by
                // now.
                LeadKeyboard();
            }
        }

        void Navigate()
        {
            // A tap that comes too early is dropped, not kept for later.
            if (stay.IsCompleted)
            {
                Routing.Navigate(quest);
            }
        }
    }

    /// <summary>To the next reward, which is the first card now.</summary>
    private void LeadKeyboard()
    {
        // With no cards this is null, and with nothing to claim on the first card the pattern
        // fails; either way the keyboard stays where it is.
        if (cards.Values.MinBy(card => card.Index) is { Quest.HasNotClaimedReward: true } next)
        {
            next.FindAbove<ScrollView>()?.ScrollTo(0);
            next.TakeKeyboard();
        }
    }

    /// <summary>A card that has another place now moves there, so that the player sees where it went.</summary>
    private void Glide(Dictionary<QuestView, float> places)
    {
        ((Element)Object).LayOutNow();
        // The layout has just been forced, so the frames hold the new places while the dictionary
        // holds the old ones.
        foreach ((QuestView card, float place) in places)
        {
            if (card.Frame.Y != place)
            {
                // A card that went from 300 up to 100 gets 200, so it is first drawn where it was
                // and then moves to offset zero. Adding keeps what is left of a glide still under
                // way.
                card.Offset += new Vector2(0, place - card.Frame.Y);
                card.MoveTo(Vector2.Zero).For(GlideSeconds).Ease(Engine.Motion.Ease.OutCubic).Unscaled();
            }
        }
    }
}
