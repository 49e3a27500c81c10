/*
 * Opens a window that pauses the fight, shows the offered skills as cards and hands the one taken
 * back to whoever awaits SelectSkill. Build lays out the window, and Initialize fills it through
 * ShowCards, which makes all cards anew from the current offer, also after a refresh or a change
 * of language. Take records the choice first, then plays the animations, and only their end closes
 * the window and lets the handler read Chosen. The tweens set up here run unscaled, so the pause
 * doesn't hold them.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Audio;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Battle.Show.Cards;

/// <summary>The great moment of a new level: the fight stands still in a swell of light, and the player takes one of the cards.</summary>
public sealed class SkillSelectorWindow(
    PlayerSkills skills,
    AvailableSkills available,
    RuntimeSkillSelectorConfig rules,
    StageExperience experience,
    BoosterGiver boosters,
    HeroHand hand) : Window<SkillSelectorWindow.Options>, IUpdated
{
    private const float CardWidth = 960;
    private const int MostSeenAtOnce = 4;
    private const float SecondsBetweenCards = 0.06f;

    /// <summary>
    /// An anchor that follows the hero; the lights attached to it are centred on its origin.
    /// </summary>
    private readonly Element swell = new() { Anchor = At.TopLeft, BlocksInput = false };
    private readonly Header header = new("") { Anchor = At.Top };
    private readonly Column cards = new(32) { Width = CardWidth, Anchor = At.Top };
    private readonly LearnedSkills learned = new(skills);
    /// <summary>
    /// Null when there is nothing to refresh; Refresh can rely on it, since only this button calls
    /// it.
    /// </summary>
    private ActionButton? refresh;
    /// <summary>
    /// What the cards show now: the first offer, or the alternative after a refresh. ShowCards
    /// reads it again each time, so a change of language keeps the refreshed cards.
    /// </summary>
    private IReadOnlyList<Skill> offer = [];

    /// <summary>Null as long as the player has taken none.</summary>
    public Skill? Chosen { get; private set; }

    protected override UiFader Fader { get; } = new AlphaFader(0.1f);

    /// <summary>The light comes from the hero, also when the window changes its size.</summary>
    public void Update(FrameClock clock) => swell.Offset = hand.Place;

    protected override Element Build()
    {
        // The button needs at least one skill that isn't offered already: with A, B, C on offer,
        // an alternative of A, B gives none, while A, B, D does.
        bool hasOthers = WindowOptions.Alternative.Except(WindowOptions.Offer).Any();
        refresh = rules.CanRefresh && hasOthers ? new ActionButton(Localize.Key("skills.refresh"), Refresh, "Icons/Refresh") : null;
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic =
            [
                new PauseGameWhenActive(),
                new PlaySoundOnStart("skill_pause_snapshot"),
                new StopOnWindowClosing("skill_pause_snapshot"),
                new PlaySoundOnStart("level_achieved"),
                new PlaySoundOnStart("skill_cards"),
            ],
            Content = [swell, new Column(44) { Width = Length.Fill, Content = [header, WindowOptions.Offer.Count > MostSeenAtOnce ? Scroll(cards) : cards, refresh, learned] }],
        };
    }

    protected override void Initialize()
    {
        Localize.Changed += ShowCards;
        // Must be set before ShowCards, which would otherwise find an empty list.
        offer = WindowOptions.Offer;
        ShowCards();
        ShowSwell();
        header.PopIn();
        // Comes one step after the last card: three cards appear at 0.06, 0.12 and 0.18 seconds,
        // and this row at 0.24.
        learned.PopIn(SecondsBetweenCards * (offer.Count + 1));
    }

    /// <summary>
    /// Undoes the subscription from Initialize; otherwise the static event would hold on to the
    /// closed window and go on rebuilding its cards.
    /// </summary>
    protected override void BeforeClosing() => Localize.Changed -= ShowCards;

    /// <summary>There is no way around the choice.</summary>
    protected override bool OnBackPressed() => true;

    private static ScrollView Scroll(Column cards) => new() { Width = Length.Fill, Height = 1300, Padding = new Edges(0, 30, 0, 30), Content = [cards] };

    private void ShowSwell()
    {
        AddLight(new Rays(2200, Color.Hex("#FFD98A").Fade(0.3f)), 2200).PopIn();
        Image ring = AddLight(new Image("Battle/level-up@4", 2400), 2400);
        // The ring grows from a tenth to its full size while it fades away, both in 0.7 seconds.
        ring.Scale = new Vector2(0.1f);
        ring.ScaleTo(1).For(0.7f).Ease(Ease.OutCubic).Unscaled();
        ring.FadeTo(0).For(0.7f).Unscaled();

        Image AddLight(Image light, float size)
        {
            light.Anchor = At.TopLeft;
            // Moves the light back by half its size, 1100 for one of 2200, so that its middle lies
            // on the hero and not its corner.
            light.Offset = -new Vector2(size / 2);
            return swell.Attach(light);
        }
    }

    /// <summary>Active skills first; they appear one after the other and can be taken once all are there.</summary>
    private void ShowCards()
    {
        header.Text = Localize.Key("skills.header", experience.Level);
        // Copied to a list first, as destroying a card may change the children that are being
        // walked through.
        foreach (SkillCard old in cards.Children.OfType<SkillCard>().ToList())
        {
            old.Destroy();
        }

        cards.Interactable = false;
        HashSet<SkillType> partners = [];
        float delay = SecondsBetweenCards;
        Tween last = default;
        // True sorts before false when descending, and the sort is stable, so skills of the same
        // kind keep the order of the offer.
        foreach (Skill skill in offer.OrderByDescending(skill => skill.Type.IsActive))
        {
            // The click handler captures this variable before the card exists, so it needs a value
            // first; by the time of a click it holds the card.
            SkillCard card = null!;
            card = cards.Attach(new SkillCard(() => Take(card, skill)));
            card.Show(skill, boosters.AmountIn(skill.Type));
            // A partner that is a weapon is shown only if the hero has it; other partners are
            // shown either way, and dimmed if he lacks them.
            List<SkillType> own = [.. available.PartnersOf(skill.Type).Where(partner => !partner.IsWeapon || IsOwned(partner))];
            card.ShowPartners(own.Select(partner => (partner, IsOwned(partner))));
            partners.UnionWith(own);
            last = card.PopIn(delay);
            delay += SecondsBetweenCards;
        }

        // Delays grow from card to card, so the last tween ends when all cards are there.
        last.Then(() => cards.Interactable = true);
        learned.MarkPartners(partners.Contains);
    }

    /// <summary>
    /// What a skill evolved from counts as owned too: with an evolution of A among the owned
    /// skills, A is owned even if it is no longer listed itself.
    /// </summary>
    private bool IsOwned(SkillType type) => skills.Owned.Any(skill => skill.Type == type || skill.Type.EvolvedFrom.Contains(type));

    private void Refresh()
    {
        // Kept in the rules and not in the window, so a later window with the same rules has no
        // button either, unless something sets this again.
        rules.CanRefresh = false;
        refresh!.Active = false;
        offer = WindowOptions.Alternative;
        ShowCards();
    }

    private void Take(SkillCard chosen, Skill skill)
    {
        // Set before any animation, because SelectSkill reads it once the window has closed.
        Chosen = skill;
        // Keeps a second card from being taken while the first is on its way.
        cards.Interactable = false;
        foreach (SkillCard other in cards.Children.OfType<SkillCard>().Where(card => card != chosen))
        {
            other.FadeTo(0).For(0.12f).Unscaled();
            other.ScaleTo(0.9f).For(0.12f).Unscaled();
        }

        // Changes only the slots on the page; the skill itself goes back through Chosen to the
        // caller of SelectSkill.
        learned.Take(skill);
        // Swells for 0.12 seconds, then flies to the hero for 0.3, and only then does the window
        // close.
        chosen.ScaleTo(1.08f).For(0.12f).Ease(Ease.OutBack).Unscaled().Then(() => hand.Take(chosen).Then(Close));
    }

    /// <param name="Alternative">For those who may rummage again.</param>
    public sealed record Options(IReadOnlyList<Skill> Offer, IReadOnlyList<Skill> Alternative) : IWindowOptions<SkillSelectorWindow>;
}

/// <summary>Lets the player choose.</summary>
public sealed class SkillsSelectorHandler(IWindowBuilder windows) : ISkillsSelectorHandler
{
    public async Task<Skill?> SelectSkill(IReadOnlyList<Skill> offer, IReadOnlyList<Skill> alternative)
    {
        SkillSelectorWindow window = windows.Open(new SkillSelectorWindow.Options(offer, alternative));

        // The skill acts as soon as the fight goes on, not before.
        await window.WaitForClosed();
        return window.Chosen;
    }
}
