namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>On a shot: the weapon it came from, which may be gone.</summary>
public struct LaunchedFromWeapon
{
    public Entity Value;
}
