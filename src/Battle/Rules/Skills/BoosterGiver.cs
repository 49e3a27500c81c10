namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>
/// Gives what a booster promises. To hear of it, be an <see cref="ISkillActivationListener"/> and look for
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
