using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Vantra.Audio;

/// <summary>All sounds of the game by their ids, from "SoundTable.json".</summary>
public sealed class SoundTable(ResourceFiles resources) : DataAsset(resources)
{
    public Dictionary<string, SoundSettings> Sounds { get; init; } = [];
}
