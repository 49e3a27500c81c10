namespace Keystave.Saves;

/// <summary>Decides when changed state is written. Saveable services use <see cref="Saveable{T}.ScheduleSave"/>.</summary>
public interface ISaveScheduler
{
    /// <summary>Writes the group in the next frame, however often it is asked.</summary>
    void RequestSave(string saveGroup);

    /// <summary>Writes everything now.</summary>
    void ForceSave();
}
