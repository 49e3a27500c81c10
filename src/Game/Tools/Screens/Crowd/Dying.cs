namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>Beaten: it flies off and shrinks for a moment.</summary>
internal struct Dying
{
    public const float Duration = 0.35f;

    public float Left;
}
