namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

/// <summary>A weapon that shoots plain shots, to be changed by each test.</summary>
internal static class TestWeapon
{
    public static Template Create() => new Template("weapon")
        .With(LocalTransform.At(default))
        .With(new TeamMarker { TeamId = TeamId.Player })
        .With<NeedEntityRandom>()
        .With<Weapon>()
        .With<Target>()
        .WithItems(new Projectile { Shot = new Template("shot").With(new MoveSpeed(0)), Scale = 1, Flies = true });

    /// <summary>The angles, in whole degrees, at which all shots so far fly.</summary>
    public static int[] ShotAngles(this TestBattle battle)
    {
        var angles = new List<int>();
        foreach (EntityRow shot in battle.World.With<LaunchedFromWeapon, MoveInDirection>())
        {
            Vector2 direction = battle.Of<MoveInDirection>(shot).TargetDirection;
            angles.Add(((int)MathF.Round(MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI) + 360) % 360);
        }

        return [.. angles];
    }
}
