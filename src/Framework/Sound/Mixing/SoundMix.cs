using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Framework.Sound.Mixing;

/// <summary>How loud each part of the mix is in special moments, from "SoundMix.json".</summary>
public sealed class SoundMix(ResourceFiles resources) : DataAsset(resources)
{
    /// <summary>By name, the parts that are turned down while a snapshot holds: "pause" → "Music" → 0.5.</summary>
    public Dictionary<string, Dictionary<string, float>> Snapshots { get; init; } = [];
}
