/*
 * Checks that leaving the game plans the notifications of the registered providers, and that
 * returning withdraws them and reports a tapped one. The class plays the device's part as
 * INotices: `planned` holds what the game has handed over and `clicked` what the player has
 * tapped. Begin must run first, since it builds the game around this object and subscribes to
 * taps.
 */
using Brightloom.Engine.Notifications;
using Brightloom.Framework.Notifications;
using Brightloom.Framework.Tests.Time;

namespace Brightloom.Framework.Tests.Notifications;

public sealed class LocalNotificationsTests : INotices
{
    private TestGame game = null!;
    private LocalNotifications notifications = null!;
    private readonly List<string> told = [];
    private List<Notice> planned = [];
    private Notice? clicked;

    public bool IsClicked => clicked is not null;

    [Fact]
    public void Leaving_plans_the_messages_of_all_features_and_returning_takes_them_back()
    {
        Begin();
        notifications.RegisterProvider(new Provider(2, seen => [$"second after {seen.Count}"]));
        // Registered from last to first, but asked by rising priority. This one throws and is
        // passed over; the next still sees the one message collected before.
        notifications.RegisterProvider(new Provider(1, _ => throw new InvalidOperationException("on purpose")));
        notifications.RegisterProvider(new Provider(0, _ => ["first"]));

        game.Loop.App.SetPaused(true);
        Assert.Equal(["first", "second after 1"], planned.Select(notice => notice.Id));

        clicked = planned[1];
        game.Loop.App.SetPaused(false);
        Assert.Empty(planned);
        // A second round without a tap: the first must not be told again.
        game.Loop.App.SetPaused(true);
        game.Loop.App.SetPaused(false);
        Assert.Equal(["second after 1"], told);
    }

    /// <summary>
    /// A copy, so that Clear empties only the list of this test.
    /// </summary>
    void INotices.Plan(IReadOnlyList<Notice> notices) => planned = [.. notices];

    void INotices.Clear() => planned.Clear();

    /// <summary>
    /// Hands the tap over and forgets it in one step, so it is given out once.
    /// </summary>
    Notice? INotices.TakeClicked() => Interlocked.Exchange(ref clicked, null);

    private void Begin()
    {
        game = new TestGame(new ManualTime("2026-05-10 12:00"), notices: this);
        notifications = game.Resolve<LocalNotifications>();
        notifications.TappedOnNotification += data => told.Add(data.Data);
    }

    private sealed class Provider(int priority, Func<IReadOnlyList<NotificationData>, string[]> give) : BaseNotificationsProvider
    {
        public override int Priority => priority;

        /// <summary>
        /// 15:00 UTC is 17:00 two hours further east, outside the night, so the time needs no
        /// shift.
        /// </summary>
        public override IEnumerable<NotificationData> GetNotificationsData(IReadOnlyList<NotificationData> collectedData) =>
            give(collectedData).Select(name => new NotificationData { Data = name, DeliveryTime = new DateTime(2026, 5, 10, 15, 0, 0, DateTimeKind.Utc) });
    }
}
