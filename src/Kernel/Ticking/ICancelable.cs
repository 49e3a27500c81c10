namespace Keystave.Ticking;

/// <summary>Something that goes on until it is cancelled, and not once more after that.</summary>
public interface ICancelable
{
    void Cancel();
}
