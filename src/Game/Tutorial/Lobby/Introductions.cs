/*
 * Introduces places of the lobby, with a tutorial of a single step for each. The step relies on
 * Announce from LobbyStepExtensions: a window tells of the place, then the lobby goes to its
 * battle tab and the place is shown. Feature, the name handed to the base, picks the views to show
 * and is also the tutorial's Id, so to the save a changed name is another tutorial.
 */
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Missions;

namespace Brightloom.Vantra.Tutorial.Lobby;

[Tutorial]
internal sealed class TaskHubTutorial() : LobbyTutorial("tasks")
{
    public override Priority Priority => Priority.Highest;

    protected override void PrepareSteps() => AddStep("Watch unlocked", "task_hub_unlocked").Announce(Feature);
}

[Tutorial]
internal sealed class SevenDayMissionsTutorial(ISevenDaysMissionsProvider missions) : LobbyTutorial("seven_day_missions")
{
    public override Priority Priority => Priority.Highest;

    /// <summary>
    /// RecordStart is queued behind Announce, so the start is recorded once the player has been
    /// told and the place is there.
    /// </summary>
    protected override void PrepareSteps() => AddStep("SevenDays unlocked", "seven_day_missions")
        .Announce(Feature)
        .WithAction(missions.RecordStart);
}

[Tutorial]
internal sealed class RookieLoginGiftsTutorial(IRookieLoginGifts gifts) : LobbyTutorial("rookie_login")
{
    public override Priority Priority => Priority.Highest;

    public override bool RequireConnection => true;

    protected override void PrepareSteps() => AddStep("RookieLogin unlocked", "rookie_login")
        .Announce(Feature)
        .WithAction(gifts.RecordStart);
}

[Tutorial]
internal sealed class DailyBountiesTutorial() : LobbyTutorial("daily_bounties")
{
    public override bool RequireConnection => true;

    protected override void PrepareSteps() => AddStep("Watch unlocked", "daily_bonus_unlocked").Announce(Feature);
}

[Tutorial]
internal sealed class CryptoVaultTutorial() : LobbyTutorial("crypto_vault")
{
    protected override void PrepareSteps() => AddStep("Growth_fund unlocked", "growth_fund").Announce(Feature);
}

[Tutorial]
internal sealed class TrialsTutorial() : LobbyTutorial("trials")
{
    protected override void PrepareSteps() => AddStep("Trials unlocked", "trials_unlocked").Announce(Feature);
}
