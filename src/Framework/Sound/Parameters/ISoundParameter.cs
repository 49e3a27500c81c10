namespace Brightloom.Framework.Sound.Parameters;

/// <summary>Something about the sound that can change while it plays.</summary>
public interface ISoundParameter
{
    string Id { get; }
}
