/*
 * Finds picture names by id in a table filled from JSON, with a logged error and a default for ids
 * it lacks.
 */
using Brightloom.Engine.Resources;
using Keystave;
using Newtonsoft.Json;

namespace Brightloom.Framework.Utils.Icons;

/// <inheritdoc cref="IIconsProvider"/>
public sealed class IconsProvider(ResourceFiles resources) : DataAsset(resources), IIconsProvider
{
    [JsonProperty]
    private List<StringAndIcon> Icons { get; } = [];

    [JsonProperty]
    private string DefaultIcon { get; set; } = "";

    public string GetIconFor(string id)
    {
        // An entry whose icon is null or empty counts as missing; among equal ids the first
        // decides.
        if (Icons.Find(icon => icon.Id == id)?.Icon is { Length: > 0 } found)
        {
            return found;
        }

        Log.Error($"Can not find icon for {id}, using default one");
        return DefaultIcon;
    }
}
