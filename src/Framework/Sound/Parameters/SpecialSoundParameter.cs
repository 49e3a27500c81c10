namespace Brightloom.Framework.Sound.Parameters;

/// <summary>A parameter that isn't a mere number.</summary>
public abstract record SpecialSoundParameter(string Id, string BoundTo) : IBoundSoundParameter;
