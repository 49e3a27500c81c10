namespace Keystave.Saves;

/// <summary>Shows the player what happened to their save. All bound ones are told.</summary>
public interface ISaveNoticeListener
{
    void OnNotice(SaveNotice notice);
}
