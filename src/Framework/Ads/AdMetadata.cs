namespace Brightloom.Framework.Ads;

/// <summary>Where and why the player watches an advert.</summary>
public sealed record AdMetadata(string ScreenName, string? Reason = null);
