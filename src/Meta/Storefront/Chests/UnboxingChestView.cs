/*
 * Animates one chest through a series of rewards. Open runs the steps in order: it clears the last
 * reward, lets the chest fall in or shuts its lid, beats, squeezes the chest, reveals the new
 * reward and at last sets IsReady. Awaited animations set the pace, the others run beside them.
 * The same elements serve all rewards, so the steps set frames, scales and offsets anew. Calls to
 * Open must not overlap: the caller waits for IsReady.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Storefront.Chests;

/// <summary>
/// A chest that comes to life: its heart beats, light leaks from under the lid, at last in the colour of what is in it, and
/// it jumps open.
/// </summary>
internal sealed class UnboxingChestView : Element
{
    private const float BeatSeconds = 0.46f;
    private const int Shut = 0;
    private const int Ajar = 1;
    private const int Wide = 2;

    private static readonly Vector2 InChest = new(0, 260);
    private static readonly Vector2 AboveChest = new(0, -280);

    private readonly ISoundProvider sounds;
    private readonly Waits waits;
    private readonly Image chest;
    private readonly Image light = new("Effects/glow", 1300) { Offset = new Vector2(0, 200), Opacity = 0 };
    private readonly Rays rays = new(1700, Color.White) { Offset = AboveChest, Opacity = 0 };
    private readonly RewardsPanel rewardsPanel = new() { CellSize = 340 };
    private readonly Row item;
    private readonly Label rewardGrade = new("", TextRoles.Title);
    private readonly Label rewardName = new("", TextRoles.Heading);

    public UnboxingChestView(string picture, ISoundProvider sounds, Waits waits)
    {
        this.sounds = sounds;
        this.waits = waits;
        Width = Length.Fill;
        Height = Length.Fill;
        // Taps have to get through to the window's button, which drives the show, although this
        // view fills the same area.
        BlocksInput = false;
        Content =
        [
            rays,
            light,
            chest = new Image(picture + "@2", 560) { Offset = new Vector2(0, 330), Pivot = new Vector2(0.5f, 0.94f), Opacity = 0 },
            item = new Row { Logic = [rewardsPanel], Opacity = 0 },
            new Column(4) { Offset = new Vector2(0, -600), Content = [rewardGrade, rewardName] },
        ];
    }

    /// <summary>The lid is up, and the reward leaves the chest; the place is in units of the canvas.</summary>
    public event Action<Vector2>? Opened;

    /// <summary>All is seen, and a tap goes on.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The next reward comes out.</summary>
    /// <param name="isFirst">The chest comes first; those after it are opened faster.</param>
    public async Task Open(Reward reward, bool isFirst)
    {
        IsReady = false;
        Color color = ColorOf(reward);
        Clear();
        await (isFirst ? Land() : Close());
        // The first chest beats twice in the lantern's colour before the beat in the reward's own;
        // later ones have only that last beat. Counting all steps, IsReady comes after about 2.7
        // seconds for the first and 1.3 for the others.
        for (int beats = isFirst ? 2 : 0; beats > 0; beats--)
        {
            await Beat(1.07f, Palette.LanternLight);
        }

        await Beat(1.14f, color, afterglow: 0.6f);
        await chest.ScaleTo(new Vector2(1.14f, 0.78f)).For(0.13f).Ease(Ease.OutQuad).Unscaled();

        // Who leaves the chests also ends what moves, and hears no more of them.
        Lifetime.ThrowIfCancellationRequested();
        Reveal(reward, color);
        // Outlasts the 0.4 seconds in which the item rises, so no tap can clear it on its way up.
        await waits.UnscaledSeconds(0.55f, Lifetime);
        IsReady = true;
    }

    /// <summary>
    /// Only equipment has a grade to be read from its id; other rewards keep the lantern's colour,
    /// and Reveal sets no grade or name for them.
    /// </summary>
    private static Color ColorOf(Reward reward) =>
        reward is EquipmentReward equipment ? EquipmentExtensions.ParseGrade(equipment.EquipId).Color() : Palette.LanternLight;

    private void Clear()
    {
        // Not awaited: the fades take 0.12 seconds beside the 0.2 of the closing lid. The chest
        // isn't among the parts, as it stays for the next reward.
        foreach (Element part in new Element[] { item, rewardGrade, rewardName, rays, light })
        {
            part.FadeTo(0).For(0.12f).Unscaled();
        }
    }

    private async Task Land()
    {
        // Nothing else makes the chest visible, so the first call to Open has to pass true for
        // isFirst. The ground is read before the chest is lifted: from 330 it goes to -1170 and
        // falls back.
        chest.Opacity = 1;
        Vector2 ground = chest.Offset;
        chest.Offset = ground - new Vector2(0, 1500);
        await chest.MoveTo(ground).For(0.34f).Ease(Ease.InQuad).Unscaled();
        sounds.TryPlaySound("chest_beat");
        chest.Scale = new Vector2(1.16f, 0.82f);
        await chest.ScaleTo(1).For(0.3f).Ease(Ease.OutBack).Unscaled();
    }

    private async Task Close()
    {
        chest.FrameIndex = Shut;
        chest.Scale = new Vector2(1.06f, 0.92f);
        await chest.ScaleTo(1).For(0.2f).Ease(Ease.OutBack).Unscaled();
    }

    /// <summary>The lid lifts for a moment.</summary>
    private async Task Beat(float size, Color color, float afterglow = 0)
    {
        sounds.TryPlaySound("chest_beat");
        chest.FrameIndex = Ajar;
        light.Tint = color;
        light.Opacity = 0.9f;
        _ = light.FadeTo(afterglow).For(BeatSeconds).Ease(Ease.InQuad).Unscaled();
        chest.Scale = new Vector2(size);
        _ = chest.ScaleTo(1).For(BeatSeconds * 0.8f).Ease(Ease.OutQuad).Unscaled();
        // Ajar for 0.4 of the beat, about 0.18 seconds, then shut for the other 0.6: the two waits
        // add up to BeatSeconds, the time the light takes to fade.
        await waits.UnscaledSeconds(BeatSeconds * 0.4f, Lifetime);
        chest.FrameIndex = Shut;
        await waits.UnscaledSeconds(BeatSeconds * 0.6f, Lifetime);
    }

    private void Reveal(Reward reward, Color color)
    {
        sounds.TryPlaySound("chest_open");
        chest.FrameIndex = Wide;
        chest.Scale = new Vector2(0.88f, 1.18f);
        chest.ScaleTo(1).For(0.35f).Ease(Ease.OutBack).Unscaled();

        rewardsPanel.InitWith([reward], animate: false).Forget();
        item.Opacity = 1;
        // After an earlier reward the item still stands above the chest at full size, so place and
        // size are set back before it rises.
        item.Offset = InChest;
        item.Scale = new Vector2(0.2f);
        item.MoveTo(AboveChest).For(0.4f).Ease(Ease.OutBack).Unscaled();
        item.ScaleTo(1).For(0.4f).Ease(Ease.OutBack).Unscaled();

        rays.Tint = color.Fade(0.75f);
        rays.FadeTo(1).For(0.3f).Unscaled();
        light.Tint = color;
        light.FadeTo(0.8f).For(0.1f).Unscaled();
        if (reward is EquipmentReward equipment)
        {
            rewardGrade.Text = EquipmentExtensions.ParseGrade(equipment.EquipId).Name();
            rewardGrade.Color = color;
            rewardName.Text = EquipmentItemExtensions.EquipmentName(equipment.EquipId);
            rewardGrade.PopIn(0.25f);
            rewardName.PopIn(0.35f);
        }

        // The moves above are started but not awaited, so listeners hear of this before Open
        // begins its last wait.
        Opened.Raise(item.BoundsOnCanvas().Center);
    }
}
