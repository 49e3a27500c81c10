/*
 * Wraps an icon's path data in a small SVG document, so that icons are drawn and cached through
 * SvgSource just like files.
 */
using System.Numerics;
using System.Xml.Linq;
using Material.Icons;

namespace Brightloom.Desktop.Pictures;

/// <summary>The white interface icons, by the names of the icon package: "Icons/Home".</summary>
internal static class Icons
{
    public const string Prefix = "Icons/";

    /// <summary>
    /// The name is looked up only when the shapes are asked for, so an unknown icon throws while it
    /// is drawn, not here.
    /// </summary>
    public static SvgSource Source(string name) => new(name, new Vector2(96), Vector4.Zero, 1, "icon", () => Shapes(name));

    private static XDocument Shapes(string name)
    {
        if (!Enum.TryParse(name.AsSpan(Prefix.Length), out MaterialIconKind kind))
        {
            throw new InvalidDataException("there is no such icon in the package Material.Icons");
        }

        XNamespace svg = "http://www.w3.org/2000/svg";
        return new XDocument(new XElement(
            svg + "svg",
            new XAttribute("viewBox", "0 0 24 24"),
            new XElement(svg + "path", new XAttribute("fill", "#fff"), new XAttribute("d", MaterialIconDataProvider.GetData(kind)))));
    }
}
