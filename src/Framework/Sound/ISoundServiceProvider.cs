namespace Brightloom.Framework.Sound;

public interface ISoundServiceProvider
{
    /// <summary>Null until the launch has prepared the sound.</summary>
    ISoundService? Service { get; }
}
