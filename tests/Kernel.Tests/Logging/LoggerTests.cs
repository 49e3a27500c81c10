// Other builds leave the calls out.
#define DEBUG
using Brightloom.Engine.Resources;

namespace Keystave.Tests.Logging;

public sealed class LoggerTests : IDisposable
{
    private readonly LogLines log = new();
    /// <summary>
    /// The logger is a static property shared by the test run, so the previous one is kept here and
    /// put back in Dispose.
    /// </summary>
    private readonly ILogger? before = Logger.LoggerImplementation;

    public void Dispose()
    {
        log.Dispose();
        Logger.LoggerImplementation = before;
    }

    [Fact]
    public void Only_enabled_categories_are_shown_but_the_last_messages_of_all_are_kept()
    {
        UserFolder folder = UserFolder.Temporary();
        File.WriteAllText(folder.PathOf("LoggerSettings.json"), """
            [{ "Category": "store", "Enabled": true, "EntryColor": "#FF8000" }, { "Category": "saves", "Enabled": true }, { "Category": "ads" }]
            """);
        Logger.LoggerImplementation = new CustomizableEngineLogger(LoggerSettings.Load(new ResourceFiles(folder.Path)));

        Logger.Log("store", "opened");
        Logger.Log("saves", "written");
        // Categories are compared with their case: "Store" isn't the enabled "store", so this line
        // isn't shown.
        Logger.Log("Store", "another category");
        for (int i = 1; i <= 250; i++)
        {
            Logger.Log("ads", "message " + i);
        }

        // The color gets an alpha of FF, and saves, which names no color, is shown in white.
        Assert.Equal(["<color=#FF8000FF>store >>\topened</color>", "<color=#FFFFFFFF>saves >>\twritten</color>"], log.With("<color"));
        // The ads category isn't enabled, yet its messages are kept, up to 200. Of 250 the first
        // 50 are gone, so the oldest is number 51.
        Assert.Equal(200, Logger.GetLogs("ads").Count);
        Assert.Equal("message 51", Logger.GetLogs("ads")[0]);
    }
}
