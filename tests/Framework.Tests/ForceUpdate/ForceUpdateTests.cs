/*
 * Checks which versions count as too old and that an old one stops the chain of launch commands.
 * The class binds itself as the game's confirmation handler, so a question to the player lands in
 * `question` and is answered with Yes at once.
 */
using Brightloom.Framework.ForceUpdate;
using Brightloom.Framework.UI;
using Keystave.Commands;

namespace Brightloom.Framework.Tests.ForceUpdate;

public sealed class ForceUpdateTests : IUserConfirmationHandler
{
    private ConfirmationWindowArgs? question;

    /// <summary>
    /// Parts are compared as numbers, so 1.10.0 is above 1.9.5, and a missing part counts as zero,
    /// so 1.4 equals 1.4.0.
    /// </summary>
    [Theory]
    [InlineData("1.4.2", "1.4.2", false)]
    [InlineData("1.4.2", "1.4.3", true)]
    [InlineData("1.10.0", "1.9.5", false)]
    [InlineData("1.4.0", "1.4", false)]
    public void Only_versions_below_the_minimum_are_too_old(string version, string minimum, bool isTooOld) =>
        Assert.Equal(isTooOld, new ForceUpdateChecker(new ForceUpdateConfig { MinSupportedVersion = minimum }).IsForceUpdatedNeeded(version));

    /// <summary>
    /// A minimum that is no version, such as "soon", does not hold anybody up.
    /// </summary>
    [Theory]
    [InlineData("0.0.0", true)]
    [InlineData("soon", true)]
    [InlineData("999.0.0", false)]
    public void Only_an_old_version_ends_the_launch(string minimum, bool goesOn)
    {
        var game = new TestGame();
        ((ForceUpdateConfig)game.Resolve<IForceUpdateConfig>()).MinSupportedVersion = minimum;
        game.Bind<IUserConfirmationHandler>(this);
        bool wentOn = false;

        game.Resolve<IExecutor>().Execute<CheckForceUpdateCommand>().AndThen(() => wentOn = true);

        // Even after the answer Yes, the command behind AndThen does not run for an old version.
        Assert.Equal(goesOn, wentOn);
        Assert.Equal(goesOn, question is null);
    }

    Task<UserResponseType> IUserConfirmationHandler.Ask(ConfirmationWindowArgs args)
    {
        question = args;
        return Task.FromResult(UserResponseType.Yes);
    }
}
