/*
 * Paints a health bar above each living enemy while its debug feature is switched on. The feature
 * starts suspended, and Paint asks it anew each time, so a switch elsewhere takes effect at the
 * next painting without any call to this component.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Show.Feedback;
using Keystave;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>Shows developers how much health everybody has left.</summary>
[AppFeature]
public sealed class StageShowHpVisualFeature : AppFeature
{
    public override string Id => "feature.stage.showHp";

    public override bool SupportsSuspension => true;

    public override bool IsActiveByDefault => false;
}

internal sealed class EnemyHealthBars(World world, Camera camera, IPictures pictures, IFeatureSet features) : Component, IPainted
{
    private static readonly Vector2 Size = new(0.9f, 0.1f);

    private readonly BarPainter bars = new(camera, pictures);
    private readonly StageShowHpVisualFeature feature = features.GetFeature<StageShowHpVisualFeature>()!;
    /// <summary>
    /// Only enemies that have all three components are found, so Paint can look up health and place
    /// without checking for them.
    /// </summary>
    private readonly Query enemies = world.With<EnemyTag, HitPoints, WorldTransform>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();

    public int Layer => 1;

    public void Paint(DrawList list)
    {
        if (feature.IsSuspended)
        {
            return;
        }

        foreach (EntityRow enemy in enemies)
        {
            // An enemy without health can still be in the world; it gets no bar, not even an empty
            // one.
            if (healths[enemy].IsAlive)
            {
                bars.Paint(list, places[enemy].Point + new Vector2(0, 0.7f), Size, healths[enemy].Share, Palette.Good);
            }
        }
    }
}
