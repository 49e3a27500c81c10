using Keystave.Saves;

namespace Keystave.Tests.Saves;

/// <summary>A second service with a state, in the same file as <see cref="Bag"/>.</summary>
[Saveable(typeof(Purse))]
public sealed class Purse : Saveable<PurseSaveData>
{
    public int Coins { get; set; }

    protected override PurseSaveData Serialize() => new() { Coins = Coins };

    protected override void Deserialize(PurseSaveData save, DateTime lastSaveTime) => Coins = save.Coins;
}

public sealed class PurseSaveData : SaveComponent
{
    public override string Name => "Purse";

    public int Coins { get; set; }
}
