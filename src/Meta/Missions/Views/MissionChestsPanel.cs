/*
 * Draws the points of one mission list as a number and a meter, with a row of chests along it. The
 * follower makes one view per chest when it is created, then fills the number, the meter and the
 * views again whenever the provider raises Updated. Views and chests are matched by position, so
 * the row may hold nothing but chest views. A tap looks at the chest its view was last given and
 * either claims it through the handler or shows what is in it.
 */
using System.Numerics;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Rewards;
using Brightloom.Vantra.Meta.Equipment.Wardrobe;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Missions.Views;

/// <summary>How many points the missions have brought, and the chests along the way.</summary>
internal sealed class MissionChestsPanel : Row
{
    public MissionChestsPanel(IMissionsProvider missions)
        : base(24)
    {
        var total = new Label("", TextRoles.Value);
        // The top margin is 116 - 12 = 104, so the meter lies from 104 to 148 in the area of 196.
        var way = new Meter(Palette.Gold) { Height = 44, Anchor = At.Top, Margin = new Edges(0, MissionChestView.Wide - 12, 0, 0) };
        var chests = new Row { Width = Length.Fill, Height = Length.Fill };
        Width = Length.Fill;
        Content =
        [
            new Column { MinSize = new Vector2(120, 0), Content = [new Icon(MissionPointsRewardViewModelProvider.Icon, 112), total], Logic = [new MissionPointsRewardGoal(missions.Type)] },
            new Element
            {
                Width = Length.Fill,
                Height = 196,
                Margin = new Edges(0, 0, MissionChestView.Wide / 2, 0),
                Content = [way, chests],
                Logic = [new Follower(missions, total, way, chests)],
            },
        ];
    }

    private sealed class Follower(IMissionsProvider missions, Label total, Meter way, Row chests) : Component
    {
        protected override void OnCreated()
        {
            // Only the number of views is settled here; each gets its chest from Show below.
            foreach (MissionChest chest in missions.Chests.Chests)
            {
                chests.Attach(new MissionChestView(missions.Chests));
            }

            // Each chest is worth one unit of the meter, whatever it costs.
            way.Most = missions.Chests.Chests.Count;
            missions.Updated += Show;
            Show();
        }

        protected override void OnDestroyed() => missions.Updated -= Show;

        private void Show()
        {
            int points = missions.Points.Current;
            total.Text = $"{points}";
            way.Value = 0;
            int from = 0;
            // With chests at 20 and 50 and 35 points, the first adds 1 (35/20, clamped) and the
            // second 15/30 = 0.5, so the meter stands at 1.5 of 2. A chest whose part isn't begun
            // adds 0, as the clamp stops negative shares. This counts on costs that rise from
            // chest to chest.
            foreach ((MissionChest chest, MissionChestView view) in missions.Chests.Chests.Zip(chests.Children.Cast<MissionChestView>()))
            {
                // From each chest to the next it is equally far, whatever they cost.
                way.Value += Math.Clamp((float)(points - from) / (chest.PointsNeeded - from), 0, 1);
                from = chest.PointsNeeded;
                view.Show(chest);
            }
        }
    }
}

/// <summary>A part of the way with the chest at its end. A tap opens it; before that, and afterwards, it shows what is in it.</summary>
internal sealed class MissionChestView : Element
{
    public const float Wide = 116;
    private readonly Image picture = new("Ui/chest", Wide) { Anchor = At.Top };
    private readonly Label number = new("", TextRoles.SmallValue) { Anchor = At.Bottom };
    /// <summary>
    /// Twice as wide as the chest; the margin of -58 lets them reach out evenly around it.
    /// </summary>
    private readonly Rays rays = new(2 * Wide, Palette.Gold.Fade(0.8f), secondsPerTurn: 12) { Anchor = At.Top, Margin = -Wide / 2 };
    private readonly RewardsPanel item = new() { CellSize = Wide };
    private readonly Element itemPlace = new() { Anchor = At.Top, BlocksInput = false };
    /// <summary>
    /// Null until the first Show, which has to come before any tap.
    /// </summary>
    private MissionChest? chest;

    public MissionChestView(IMissionChestHandler chests)
    {
        Width = Length.Fill;
        Height = Length.Fill;
        // Moved right by half its width, the button has its centre on the end of its part. The
        // last one sticks out by 58, for which the panel leaves a margin.
        var button = new Button { Width = Wide, Height = Length.Fill, Anchor = At.Right, Offset = new Vector2(Wide / 2, 0), Content = [rays, picture, itemPlace, number] };
        itemPlace.Add(item);
        button.Add(new TapButton());
        button.Add(new Tap(button, this, chests));
        Attach(button);
    }

    public void Show(MissionChest shown)
    {
        // Only the first call fills this, and only if the first reward is equipment; later calls
        // change just the state around it.
        if (chest is null && shown.Rewards is [EquipmentReward prize, ..])
        {
            // A thing that can be looked forward to is better seen than a chest around it.
            item.InitWith([prize], animate: false).Forget();
            picture.Active = false;
        }

        // Set after the check above, which takes null as the sign of the first call.
        chest = shown;
        number.Text = $"{shown.PointsNeeded}";
        rays.Active = shown.Status == MissionChestStatus.ReadyToClaim;
        picture.FrameIndex = shown.Status == MissionChestStatus.Claimed ? 1 : 0;
        // Both are dimmed, so it doesn't matter which of them is in view.
        picture.Opacity = itemPlace.Opacity = shown.Status == MissionChestStatus.Claimed ? 0.5f : 1;
    }

    private sealed class Tap(Button button, MissionChestView view, IMissionChestHandler chests) : Component
    {
        [Inject]
        private IRewardsInfoBubbleProvider Bubbles { get; set; } = null!;

        [Inject]
        private IWindowBuilder Windows { get; set; } = null!;

        [Inject]
        private IEquipmentFactory Equipment { get; set; } = null!;

        protected override void OnStart() => button.Clicked += TakeOrLook;

        private void TakeOrLook()
        {
            if (view.chest!.Status == MissionChestStatus.ReadyToClaim)
            {
                // Nothing is redrawn here; the view changes when the follower hears Updated.
                chests.ClaimChest(view.chest);
            }
            else if (view.chest.Rewards is [EquipmentReward prize, ..])
            {
                Windows.Open(new EquipmentInfoWindow.Options(Equipment.Prepare(prize.EquipId, 1), IsPrize: true));
            }
            else
            {
                Bubbles.Show(view.picture, view.chest.Rewards);
            }
        }
    }
}
