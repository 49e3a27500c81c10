namespace Brightloom.Vantra.Meta.Revival;

/// <summary>Brings the hero back to life, and nothing else.</summary>
[Install]
public sealed class RevivalCoin : CurrencyType<RevivalCoin>
{
    public override string Name => "RevivalCoin";

    public override string Alias => "revival_coin";
}
