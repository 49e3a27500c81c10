using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets an <see cref="Appearance"/> grow, shrink or change its colour over a time; then it is taken away.</summary>
public struct LookChange(float seconds)
{
    public float Seconds = seconds;

    /// <summary>Seconds before it begins; until then the entity looks as at the beginning.</summary>
    public float Delay;

    public float Elapsed;

    public float FromSize = 1;

    public float ToSize = 1;

    public Ease Growth = Ease.OutCubic;

    public Color FromTint = Color.White;

    public Color ToTint = Color.White;

    /// <summary>The entity ends with it.</summary>
    public bool EndsEntity;
}
