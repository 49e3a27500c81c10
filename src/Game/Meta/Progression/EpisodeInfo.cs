namespace Brightloom.Vantra.Meta.Progression;

/// <inheritdoc cref="IEpisodeInfo"/>
public sealed record EpisodeInfo(int Number, string Id) : IEpisodeInfo;
