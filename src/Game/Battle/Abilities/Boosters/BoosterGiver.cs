using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle.Abilities.Skills;
using Brightloom.Vantra.Battle.Core.Damage;
using Brightloom.Vantra.Battle.Drops;

namespace Brightloom.Vantra.Battle.Abilities.Boosters;

/// <summary>
/// Gives what a booster promises. To hear of it, be an <see cref="Activation.ISkillActivationListener"/> and look for
/// <see cref="SkillType.IsBooster"/>.
/// </summary>
public sealed class BoosterGiver(World world, PlayerGold gold, HealBoosterValue heal)
{
    public void Give(SkillType booster)
    {
        if (booster.Gold is { } amount)
        {
            gold.Add(amount);
        }
        else
        {
            world.Systems.Get<HealPlayerSystem>().Request(heal.Value);
        }
    }
}
