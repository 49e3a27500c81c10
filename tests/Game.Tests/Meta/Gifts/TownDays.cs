using Brightloom.Engine.Frame;
using Brightloom.Framework.Connectivity;
using Brightloom.Framework.Tests.Time;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Gifts;

/// <summary>
/// Days in the town with one service that counts them, told in words: "+3" and "-1" is a start of the game so many days
/// later or by a clock that was set back, "~" a day that begins while the game runs, "off" and "on" the connection.
/// </summary>
internal sealed class TownDays<TService> : IDisposable
    where TService : class
{
    private ManualTime device;
    private bool isOffline;

    public TownDays(string start)
    {
        device = new ManualTime(start);
        Start(save: null);
    }

    public TestLobby Lobby { get; private set; } = null!;

    public TService Service => Lobby.Resolve<TService>();

    /// <param name="other">What else the words mean.</param>
    public void Live(string story, Action<string> other)
    {
        foreach (string word in story.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word[0] is '+' or '-' && int.TryParse(word, out int days))
            {
                device = new ManualTime($"{device.GetUtcNow().AddDays(days):yyyy-MM-dd HH:mm}");
                Start(((ISaveable)Service).Serialize());
            }
            else if (word == "~")
            {
                device.Pass(TimeSpan.FromDays(1));
                Lobby.Play(0.1);
            }
            else if (word is "off" or "on")
            {
                isOffline = word == "off";
                Connect();
            }
            else
            {
                other(word);
            }
        }
    }

    public void Dispose() => Lobby.Dispose();

    private void Start(SaveComponent? save)
    {
        Lobby?.Dispose();
        Lobby = new TestLobby(Platform.Headless() with { Time = device });
        Connect();
        Lobby.Resolve<IExecutor>().LoadPlayer();
        Lobby.Resolve<Framework.RefreshTime.IRefreshTime>().Initialize();
        if (save is not null)
        {
            ((ISaveable)Service).Deserialize(save, default);
            ((ISaveable)Service).Start();
        }
    }

    private void Connect()
    {
        var connection = Lobby.Resolve<IConnectivityDebug>();
        if (isOffline)
        {
            connection.ForceDisableConnectivity();
        }
        else
        {
            connection.RestoreConnectivityChecks();
        }
    }
}
