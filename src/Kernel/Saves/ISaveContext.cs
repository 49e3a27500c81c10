namespace Keystave.Saves;

/// <summary>Holds back all saves while something goes on that must not be kept by half.</summary>
public interface ISaveContext
{
    /// <summary>Nothing is written until each block is lifted again, one by one.</summary>
    void Block(SaveBlockingContext context);

    /// <summary>Lifts one block of the same id. With the last one gone everything is written.</summary>
    void Unblock(SaveBlockingContext context);
}
