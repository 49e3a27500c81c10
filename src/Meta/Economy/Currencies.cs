/*
 * Defines the currencies, a class for each, with the names they are found by and their look and
 * sound as rewards. Code reaches them by type through CurrencyExt.Of, tables and saves by name or
 * alias. The two marked IMainCurrency are those whose balance ResourcesAnalyticsRouter reports.
 */
namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Gold: earned by playing.</summary>
[Install]
public sealed class SoftCurrency : CurrencyType<SoftCurrency>, IMainCurrency
{
    /// <summary>
    /// Wallet writes this name into the save: if neither it nor the alias matched any more, the
    /// saved gold would wait among the unknown accounts.
    /// </summary>
    public override string Name => "SoftCurrency";

    public override string Alias => "gold";

    /// <summary>
    /// Becomes part of the analytics property, here "res_soft_balance".
    /// </summary>
    public override string AnalyticalId => "soft";

    public override string Icon => "Ui/gold";

    public override RewardSound Sound => RewardSound.Pair("coin_reward");
}

/// <summary>Gems: rare.</summary>
[Install]
public sealed class HardCurrency : CurrencyType<HardCurrency>, IMainCurrency
{
    public override string Name => "HardCurrency";

    public override string Alias => "gems";

    public override string AnalyticalId => "hard";

    public override string Icon => "Ui/gem";

    public override RewardGrade Grade => RewardGrade.Epic;

    public override RewardSound Sound => RewardSound.Pair("gems_reward");
}

/// <summary>Brings the hero back to life, and nothing else.</summary>
[Install]
public sealed class RevivalCoin : CurrencyType<RevivalCoin>
{
    public override string Name => "RevivalCoin";

    public override string Alias => "revival_coin";

    /// <summary>
    /// Grade, sound and analytical id are not overridden here, so those of CurrencyType apply.
    /// </summary>
    public override string Icon => "Ui/ember-coin";
}

/// <summary>Thread of the great loom, won in trials: pays for perks.</summary>
[Install]
public sealed class Atom : CurrencyType<Atom>
{
    public override string Name => "Atom";

    public override string Alias => "atom";

    public override string Icon => "Ui/atom";

    public override RewardGrade Grade => RewardGrade.Legendary;

    /// <summary>
    /// The same sound name as for gems.
    /// </summary>
    public override RewardSound Sound => RewardSound.Pair("gems_reward");
}

/// <summary>Opens a silver chest: earned by playing.</summary>
[Install]
public sealed class SilverKey : CurrencyType<SilverKey>
{
    public override string Name => "SilverKey";

    public override string Alias => "silver_key";

    public override string Icon => "Ui/silver-key";

    /// <summary>
    /// Only the flight names a sound; Collect is null, unlike the currencies that use Pair.
    /// </summary>
    public override RewardSound Sound => new(Flight: "key_reward", Collect: null);
}

/// <summary>Opens a golden chest: rare.</summary>
[Install]
public sealed class GoldKey : CurrencyType<GoldKey>
{
    public override string Name => "GoldKey";

    public override string Alias => "gold_key";

    public override string Icon => "Ui/gold-key";

    public override RewardSound Sound => new(Flight: "key_reward", Collect: null);
}
