using Brightloom.Engine.Frame;
using Brightloom.Vantra.Battle.Show.Looks;
using Brightloom.Vantra.Battle.Show.Sounds;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>A new level begins with a swell of light around the hero; only then others may ask the player anything.</summary>
public sealed class CelebrateLevelUp(World world, BattleSettings settings, BattleSounds sounds, GameLoop loop) : ILevelUpdatedProcessor
{
    private const double Seconds = 0.5;

    /// <summary>Before all others.</summary>
    public Priority Priority => (Priority)int.MaxValue;

    public async Task OnLevelUp(int level)
    {
        if (settings.IsShown)
        {
            world.Systems.Get<ShowLevelUpSystem>().Activate();
            sounds.Play("level_achieved", world.Of<PlayerData>().Single().Position);
            await loop.Waits.Seconds(Seconds);
        }
    }
}
