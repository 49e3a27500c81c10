using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Energy;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Leads the player from the lobby into a battle.</summary>
public interface IBattleStarter
{
    /// <summary>Over when the player can play. False if the level can't be played: then the player is in the lobby again.</summary>
    /// <param name="prepareHero">Says how strong he is; null for as strong as the player has made him.</param>
    Task<bool> Start(IEpisodeInfo episode, BattleMode battleMode, Action<PlayerStartingStats>? prepareHero = null);
}

/// <summary>Lets the player into one battle.</summary>
public sealed class BattleTicket : IPurchasable;

[Install]
internal sealed class BattleTicketPriceProvider(IBattleEnergyConfig config) : TypedPriceProvider<BattleTicket>
{
    protected override IPrice GetPriceInternal(BattleTicket ticket) => new EnergyPrice(config.BattleTicketEnergy);
}

[Config("energy_battle", typeof(BattleEnergyConfig))]
public interface IBattleEnergyConfig
{
    /// <summary>What one battle costs.</summary>
    int BattleTicketEnergy { get; }
}

public sealed class BattleEnergyConfig : ConfigFile, IBattleEnergyConfig
{
    public int BattleTicketEnergy { get; set; }
}

/// <summary>Can't be seen, and keeps the player from everything while the scene changes or something is shown to them.</summary>
public sealed class BlockInteractionWindow : Window
{
    protected override WindowBackground Background => WindowBackground.Clear;

    protected override Element Build() => new();
}
