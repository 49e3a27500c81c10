namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Every service bound to this may put an episode of its own in the place of a listed one.</summary>
public interface IAdditionalEpisodeProvider
{
    bool CanProvide(int number);

    IEpisodeInfo GetEpisode(int number);
}
