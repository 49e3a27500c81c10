namespace Brightloom.Framework.Analytics.Mobile;

/// <summary>What a crash log offers: lines and values that accompany a report of a crash.</summary>
public interface ICrashLogClient
{
    void Log(string line);

    void SetCustomKey(string key, string value);

    void SetUserId(string id);
}
