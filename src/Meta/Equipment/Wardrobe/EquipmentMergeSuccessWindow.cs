/*
 * Plays out a finished merge: the parts slide into the middle and vanish, and the new item appears
 * with its grade, rays and a comparison. Build lays everything out at once, with the outcome at
 * zero opacity and the covering button switched off. Initialize starts Celebrate, which waits,
 * sends the parts off and then calls Reveal. Only Reveal makes the button tappable, so a tap can't
 * cut the scene short.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>The parts of a merge rush together, and there lies something better. Then a tap anywhere goes on.</summary>
internal sealed class EquipmentMergeSuccessWindow(
    Screen screen, IPictures pictures, ISoundProvider sounds, Waits waits, IEquipmentStatsProvider stats, IEquipmentMaxLevelProvider maxLevels)
    : Window<EquipmentMergeSuccessWindow.Options>
{
    private const float PartSize = 200;
    private const float Distance = 290;
    private readonly Rays rays = new(1500, Color.Hex("#FFD98A").Fade(0.5f)) { Opacity = 0 };
    private readonly MergeableItemView result = new() { Width = 340, Height = 340, Opacity = 0 };
    private readonly MergedItemDescription description = new() { Opacity = 0 };
    private readonly Label hint = new(Localize.Key("rewards.goOn"), TextRoles.Value) { Opacity = 0 };
    private readonly List<MergeableItemView> parts = [];
    /// <summary>
    /// Made in Build, as it needs the new item's grade; Reveal relies on it and on the button below
    /// being there.
    /// </summary>
    private Header header = null!;
    private Button whole = null!;

    protected override bool HideUnderlyingWindows => true;

    protected override Element Build()
    {
        result.InitWith(WindowOptions.NewItem);
        result.HideLevel();
        description.Compare(WindowOptions.Merging.PrimaryItem, WindowOptions.NewItem, stats, maxLevels);
        header = new Header(WindowOptions.NewItem.Grade.Name()) { Opacity = 0 };
        var stage = new Element { Width = Length.Fill, Height = 400, BlocksInput = false, Content = [result] };
        AddPart(stage, WindowOptions.Merging.PrimaryItem, 0);
        // The sign flips after each part, so two additional parts stand at -290 and 290 with the
        // primary item between them at 0.
        float side = -Distance;
        foreach (IMergeableItem part in WindowOptions.Merging.AdditionalItems)
        {
            AddPart(stage, part, side);
            side = -side;
        }

        return whole = new Button(Close)
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Interactable = false,
            Logic = [new BackButton()],
            Content =
            [
                new Image("Ui/solid") { Width = Length.Fill, Height = Length.Fill, Margin = -200, Stretches = true, Tint = Palette.Night.Fade(0.6f) },
                rays,
                new Column(48) { Width = Length.Fill, Content = [header, stage, description, hint] },
            ],
        };
    }

    protected override void Initialize()
    {
        // Goes on before Celebrate starts, as Reveal takes Particles from this same Object without
        // a null check.
        Object.Add(Bursts.AboveWindows(screen));
        Celebrate().Forget();
    }

    private void AddPart(Element stage, IMergeableItem item, float side)
    {
        var part = new MergeableItemView { Width = PartSize, Height = PartSize, Offset = new Vector2(side, 0) };
        part.InitWith(item);
        part.HideLevel();
        // Keeps the attached view, since Celebrate moves the parts and Reveal hides them.
        parts.Add(stage.Attach(part));
    }

    private async Task Celebrate()
    {
        // The waits are bound to the lifetime of the Object and, like the motions started here,
        // run on unscaled time.
        await waits.UnscaledSeconds(0.35f, Object.Lifetime);
        parts.ForEach(part => part.MoveTo(Vector2.Zero).For(0.4f).Ease(Ease.InBack).Unscaled());
        // As long as the move above: change one and the other must follow, or Reveal hides the
        // parts before they meet or leaves them lying there.
        await waits.UnscaledSeconds(0.4f, Object.Lifetime);
        Reveal();
    }

    private void Reveal()
    {
        // By now the parts lie in the middle, where the result is about to appear.
        parts.ForEach(part => part.Active = false);
        sounds.TryPlaySound("fuse_main");
        var bursts = new Bursts(pictures);
        // The result has its place in the layout though it is still invisible, so the bursts can
        // start from its centre.
        Vector2 middle = result.BoundsOnCanvas().Center;
        Object.Get<Particles>()!.Burst(bursts.Unravel, middle);
        Object.Get<Particles>()!.Burst(bursts.Reward, middle);
        result.PopIn();
        rays.FadeTo(1).For(0.4f).Unscaled();
        header.PopIn(0.15f);
        description.PopIn(0.35f);
        // The hint comes late, fading in from 0.7 to 1.2 seconds, while the tap it speaks of
        // already works from the next line on.
        hint.FadeTo(1).For(0.5f).After(0.7f).Unscaled();
        whole.Interactable = true;
    }

    public sealed record Options(MergingEquipment Merging, IEquipmentItem NewItem) : IWindowOptions<EquipmentMergeSuccessWindow>;
}
