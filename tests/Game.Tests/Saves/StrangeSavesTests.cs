/*
 * Starts the game from saves with missing or impossible records and checks that it reaches the
 * lobby and can be played on. Each case writes its file before the game is built, waits for the
 * lobby, then adds experience and a victory. The expected line therefore shows the state after
 * that progress, not the state that was loaded.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tests.Saves;

/// <summary>Saves that this version would not have written lead into the lobby all the same.</summary>
public sealed class StrangeSavesTests
{
    /// <summary>
    /// Goes in behind the header, so it has no outer braces. The records it lacks leave the player
    /// with energy 60 and no gold.
    /// </summary>
    private const string OfAnOlderVersion = """
        "UserId": { "UserId": "2OZGIT6Lh0qQBTTCI/Htow" }
        """;

    /// <summary>
    /// Numbers below their range, dates at both ends of DateTime, and types that do not exist. The
    /// free gold of -7 is dropped instead of being set against the 30 paid, so 30 remain and not
    /// 23. Energy comes up to 0 only, as its next restore time lies in the year 9999.
    /// </summary>
    private const string WithImpossibleValues = """
        "MainProgression": { "Stage": -1, "Selected": 0, "Seconds": -5 },
        "Energy": { "Value": -2147483648, "NextRestoreTime": "9999-12-31T23:59:59.9999999Z" },
        "Experience": { "Level": 0, "Exp": -1000 },
        "Watch": { "LastCollectionTime": "0001-01-01T00:00:00Z" },
        "Wallet": { "accounts": [{ "currency": "gold", "amountFree": -7, "amountPaid": 30 }, { "currency": "moonstones", "amountPaid": 1 }] },
        "Purchases": { "Entries": [{ "Id": "", "Time": "9999-12-31T23:59:59.9999999Z" }] },
        "PendingRewards": { "Rewards": [{ "Rewards": [{ "type": "dragon" }, { "type": "Currency", "currencyName": "moonstones" }] }] },
        "Events": { "Events": [{ "type": "dragon" }] }
        """;

    private const string WithoutAWayToTheNextEpisode = """
        "MainProgression": { "Stage": 2, "Selected": 2 }
        """;

    [Theory]
    [InlineData(OfAnOlderVersion, "episode 2 of 2, energy 60, level 2, gold 0")]
    [InlineData(WithImpossibleValues, "episode 2 of 2, energy 0, level 2, gold 30")]
    [InlineData(WithoutAWayToTheNextEpisode, "episode 3 of 3, energy 60, level 2, gold 0")]
    public void What_can_be_used_is_kept_and_the_player_can_go_on(string records, string expected)
    {
        UserFolder folder = UserFolder.Temporary();
        // With two dollar signs, single braces are plain JSON and only the doubled ones insert the
        // records.
        SaveFile.Write(folder, $$"""
            { "Header": { "Timestamp": "2030-01-01T00:00:00Z", "FormatVersion": 1, "BuildVersion": "0.0.1", "GroupName": "main" }, {{records}} }
            """);
        using var game = new TestGame(Platform.Headless() with { Folder = folder });

        game.WaitForLobby();

        game.Resolve<IPlayerExperience>().Add(200);
        game.Resolve<IStagesProgressionTracker>().Track(BattleResult.Victory(100, 3, []));
        ICurrentEpisodeProvider episodes = game.Resolve<ICurrentEpisodeProvider>();
        Assert.Equal(expected, string.Join(", ",
            $"episode {episodes.CurrentSelectedEpisode.Number} of {episodes.LastOpenedEpisode.Number}",
            $"energy {game.Resolve<IEnergy>().CurrentValue}",
            $"level {game.Resolve<IPlayerLevelProvider>().Level}",
            $"gold {game.Resolve<IWallet>().GetAmountOf<SoftCurrency>().Value}"));
    }
}
