using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Equipment.Wardrobe;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>
/// Celebrates the first piece that the hero wears. Then the night behind it goes, and the piece stays in sight above the
/// finger that leads into the fight.
/// </summary>
internal sealed class TutorialDartWindow(IOutfit outfit, Waits waits) : Window
{
    private const float DelayBeforeFocus = 1.6f;
    private readonly Veil background = new() { Tint = Palette.Night.Fade(0.88f) };
    private readonly MergeableItemView piece = new() { Width = 330, Height = 330 };

    /// <summary>Low enough to see the hero with it in the mirror.</summary>
    private readonly Column praise = new(40) { Offset = new Vector2(0, 230) };

    protected override WindowBackground Background => WindowBackground.None;

    protected override bool IsPopup => true;

    /// <summary>Over when the player can go on.</summary>
    public async Task WaitForFade()
    {
        await waits.Seconds(DelayBeforeFocus, Object.Lifetime);
        _ = background.FadeTo(0).For(0.3f).Unscaled();
    }

    protected override Element Build()
    {
        piece.InitWith(outfit.GetAll().First());
        piece.HideLevel();
        var rays = new Rays(1300, Palette.LanternLight.Fade(0.45f)) { Offset = new Vector2(0, 290) };
        praise.Attach(new Header(Localize.Key("tutorial.dressed")));
        praise.Attach(piece);
        return new Element { Width = Length.Fill, Height = Length.Fill, BlocksInput = false, Content = [background, rays, praise] };
    }

    protected override void Initialize() => praise.PopIn();
}

/// <summary>Waits until the player has seen what the hero wears now.</summary>
internal sealed class WaitForDartWindowAction : ScriptableTutorialAction
{
    [Inject]
    private IOpenWindowGetter Windows { get; set; } = null!;

    protected override Task ExecuteInternal() => Windows.TryGet(out TutorialDartWindow? window) ? window.WaitForFade() : Task.CompletedTask;
}
