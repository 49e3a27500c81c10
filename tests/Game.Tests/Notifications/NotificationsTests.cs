using Brightloom.Engine.Frame;
using Brightloom.Engine.Notifications;
using Brightloom.Framework.Localization;
using Brightloom.Framework.Notifications;
using Brightloom.Vantra.App;
using Keystave.Commands;
using Keystave.Configuration.Commands;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.Notifications;

public sealed class NotificationsTests : INotices
{
    private IReadOnlyList<Notice> planned = [];

    public bool IsClicked => false;

    [Fact]
    public void A_player_who_leaves_is_called_back_with_shipped_texts_and_pictures()
    {
        var loop = new GameLoop(Platform.Headless() with { Notices = this });
        using var services = new SceneContexts(loop.Scenes);
        Assert.True(GameStart.Begin(loop));
        ((IExecutor)services.Newest!.Resolve(typeof(IExecutor))).Execute<LoadLocalizationCommand>()
            .AndThen<ApplyLocalOnlyConfigsCommand>()
            .AndThen<StartFetchingConfigsCommand>()
            .AndThen<ApplyFetchedConfigsCommand>()
            .AndThen<SetupNotificationsCommand>();

        loop.App.SetPaused(true);

        Assert.Equal(["1d_return", "refresh_time", "refresh_time", "refresh_time"], planned.Select(notice => notice.Id).Order());
        Assert.All(planned, notice =>
        {
            Assert.DoesNotContain("[", notice.Title + notice.Text);
            Assert.True(loop.Platform.Resources.Has($"Art/{notice.Icon}.svg"));
        });
    }

    void INotices.Plan(IReadOnlyList<Notice> notices) => planned = notices;

    void INotices.Clear()
    {
    }

    Notice? INotices.TakeClicked() => null;
}
