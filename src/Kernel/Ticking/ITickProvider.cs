namespace Keystave.Ticking;

/// <summary>Runs actions every frame, after all tickables, the newest action first.</summary>
public interface ITickProvider
{
    /// <summary>The action runs every frame until it is cancelled.</summary>
    ICancelable OnTick(Action action);
}
