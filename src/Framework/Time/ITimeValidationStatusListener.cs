namespace Brightloom.Framework.Time;

/// <summary>Bind an implementation to hear how the validation of the time goes.</summary>
public interface ITimeValidationStatusListener
{
    /// <param name="attempt">Counted from 1; 0 when the device's clock was trusted without asking a server.</param>
    /// <param name="timeElapsed">Milliseconds since the first attempt began.</param>
    /// <param name="status">Whether the time is validated now.</param>
    void OnTimeValidationAttempt(int attempt, int timeElapsed, bool status);
}
