using System.Numerics;

namespace Brightloom.Vantra.Meta.Rewards.Presentation;

/// <summary>Above everything else, rewards fly across it. The player goes on with whatever is below.</summary>
internal sealed class RewardsAnimationCanvas : Window
{
    private readonly Element sky = new() { Width = Length.Fill, Height = Length.Fill, BlocksInput = false };

    protected override bool IsPopup => true;

    protected override WindowBackground Background => WindowBackground.None;

    protected override UiFader Fader { get; } = new AlphaFader(seconds: 0);

    /// <summary>Lets one icon fly. Ends when nothing is to be seen of it any more.</summary>
    /// <param name="stray">How far from its reward it appears.</param>
    /// <param name="landed">Called when it arrives; never if something ends it before.</param>
    public Task Fly(string icon, Vector2 from, Vector2 stray, Vector2 to, Action landed) =>
        sky.Attach(new RewardParticle(icon, from, stray, to)).Fly(landed);

    protected override Element Build() => sky;
}
