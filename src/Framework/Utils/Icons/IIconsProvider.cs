namespace Brightloom.Framework.Utils.Icons;

/// <summary>Knows the picture of everything that is shown as an icon in several places: currencies, energy, designs.</summary>
public interface IIconsProvider
{
    /// <summary>The name of a picture; an unknown id gives one that stands for anything.</summary>
    string GetIconFor(string id);
}
