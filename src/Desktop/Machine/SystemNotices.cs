using Brightloom.Engine;
using Brightloom.Engine.Notifications;
using Brightloom.Engine.Tasks;
using Tmds.DBus.Protocol;

namespace Brightloom.Desktop.Machine;

/// <summary>
/// Shows messages through the desktop's notification service, where there is one, else in the log. They are timed on
/// another thread, because the game sleeps while its window is minimised. A closed game shows none and leaves none behind:
/// nobody would answer a click.
/// </summary>
/// <param name="program">Who speaks to the player.</param>
/// <param name="artFolder">Where the icons lie.</param>
public sealed class SystemNotices(string program, string artFolder) : INotices, IDisposable
{
    private const string Service = "org.freedesktop.Notifications";
    private const string ServicePath = "/org/freedesktop/Notifications";

    // A sleep of the machine stops the wait, so the clock is looked at now and then.
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(20);

    private static readonly TimeSpan ClosingPatience = TimeSpan.FromSeconds(0.5);

    private readonly Lock gate = new();
    private readonly Dictionary<uint, Notice> shown = [];
    private CancellationTokenSource plan = new();
    private Task<DBusConnection?>? connection;
    private Notice? clicked;

    public bool IsClicked => clicked is not null;

    public void Plan(IReadOnlyList<Notice> notices)
    {
        plan.Cancel();
        plan = new CancellationTokenSource();
        CancellationToken end = plan.Token;
        Task.Run(() => ShowInTime([.. notices.OrderBy(notice => notice.Time)], end), end).Forget();
    }

    public void Clear() => TakeBack().Forget();

    public Notice? TakeClicked() => Interlocked.Exchange(ref clicked, null);

    public void Dispose()
    {
        TakeBack().Wait(ClosingPatience);
        if (connection is { IsCompletedSuccessfully: true })
        {
            connection.GetAwaiter().GetResult()?.Dispose();
        }
    }

    private async Task ShowInTime(Notice[] notices, CancellationToken end)
    {
        foreach (Notice notice in notices)
        {
            for (TimeSpan left = Left(notice); left > TimeSpan.Zero; left = Left(notice))
            {
                await Task.Delay(left < LongestWait ? left : LongestWait, end);
            }

            await Show(notice, end);
        }
    }

    private static uint ReadId(Message message, object? state) => message.GetBodyReader().ReadUInt32();

    private static TimeSpan Left(Notice notice) => notice.Time - DateTimeOffset.UtcNow;

    private Task TakeBack()
    {
        plan.Cancel();
        uint[] open;
        lock (gate)
        {
            open = [.. shown.Keys];
            shown.Clear();
        }

        return open.Length > 0 ? Task.Run(() => Close(open)) : Task.CompletedTask;
    }

    private async Task Show(Notice notice, CancellationToken end)
    {
        if (await GetConnection() is not { } bus)
        {
            Log.Info($"Notification: {notice.Title}: {notice.Text}");
            return;
        }

        // Who comes back to a machine that slept for days finds one message of each kind.
        uint earlier;
        lock (gate)
        {
            earlier = shown.FirstOrDefault(pair => pair.Value.Id == notice.Id).Key;
        }

        uint id = await bus.CallMethodAsync(Call(bus, notice, earlier), ReadId);
        lock (gate)
        {
            if (!end.IsCancellationRequested)
            {
                shown.Remove(earlier);
                shown[id] = notice;
                return;
            }
        }

        // The player came back in this very moment.
        await Close([id]);
    }

    /// <param name="earlier">The message that this one takes the place of; 0 is none.</param>
    private MessageBuffer Call(DBusConnection bus, Notice notice, uint earlier)
    {
        string icon = Path.Combine(artFolder, notice.Icon + ".svg");
        using MessageWriter writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, ServicePath, Service, "Notify", "susssasa{sv}i", MessageFlags.None);
        writer.WriteString(program);
        writer.WriteUInt32(earlier);
        writer.WriteString(File.Exists(icon) ? icon : "");
        writer.WriteString(notice.Title);
        writer.WriteString(notice.Text);
        writer.WriteArray(new[] { "default", "" });
        writer.WriteDictionary(new Dictionary<string, VariantValue>());
        writer.WriteInt32(-1);
        return writer.CreateMessage();
    }

    private async Task Close(uint[] open)
    {
        if (await GetConnection() is not { } bus)
        {
            return;
        }

        foreach (uint id in open)
        {
            try
            {
                await bus.CallMethodAsync(CloseCall(id));
            }
            catch (DBusExceptionBase)
            {
                // The player has closed it already.
            }
        }

        MessageBuffer CloseCall(uint id)
        {
            using MessageWriter writer = bus.GetMessageWriter();
            writer.WriteMethodCallHeader(Service, ServicePath, Service, "CloseNotification", "u", MessageFlags.None);
            writer.WriteUInt32(id);
            return writer.CreateMessage();
        }
    }

    private Task<DBusConnection?> GetConnection()
    {
        // A new plan may begin while the one before it still connects.
        lock (gate)
        {
            return connection ??= Connect();
        }
    }

    private async Task<DBusConnection?> Connect()
    {
        if (DBusAddress.Session is not { } address)
        {
            return null;
        }

        var bus = new DBusConnection(address);
        try
        {
            await bus.ConnectAsync();
            string[] services = [.. await bus.ListServicesAsync(), .. await bus.ListActivatableServicesAsync()];
            if (services.Contains(Service))
            {
                await bus.WatchSignalAsync<uint>(
                    Service, ServicePath, Service, "ActionInvoked", ReadId, OnClicked, ObserverFlags.None, emitOnCapturedContext: false);
                return bus;
            }
        }
        catch (DBusExceptionBase exception)
        {
            Log.Info($"There is no notification service: {exception.Message}");
        }

        bus.Dispose();
        return null;
    }

    private void OnClicked(Notification<uint> id)
    {
        lock (gate)
        {
            if (id.HasValue && shown.Remove(id.Value, out Notice? notice))
            {
                clicked = notice;
            }
        }
    }
}
