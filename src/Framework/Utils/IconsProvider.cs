using Brightloom.Engine.Resources;
using Keystave;
using Newtonsoft.Json;

namespace Brightloom.Framework.Utils;

/// <summary>Knows the pictures of things that only have an id, such as designs. Currencies and rewards name their own.</summary>
public interface IIconsProvider
{
    /// <summary>The name of a picture; an unknown id gives one that stands for anything.</summary>
    string GetIconFor(string id);
}

/// <inheritdoc cref="IIconsProvider"/>
public sealed class IconsProvider(ResourceFiles resources) : DataAsset(resources), IIconsProvider
{
    [JsonProperty]
    private List<StringAndIcon> Icons { get; } = [];

    [JsonProperty]
    private string DefaultIcon { get; set; } = "";

    public string GetIconFor(string id)
    {
        if (Icons.Find(icon => icon.Id == id)?.Icon is { Length: > 0 } found)
        {
            return found;
        }

        Log.Error($"Can not find icon for {id}, using default one");
        return DefaultIcon;
    }
}

/// <summary>One line of the table of icons.</summary>
/// <param name="Icon">A picture by its name, "Ui/gold".</param>
public sealed record StringAndIcon(string Id, string? Icon);
