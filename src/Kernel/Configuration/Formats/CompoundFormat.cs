/*
 * Splits a text at its section headers and fills the properties of a CompoundConfig that are named
 * like the sections. Fill reads the metadata, Split cuts out the sections, and ReadSection makes
 * an object for each matched one and lets the first section format that can read the content fill
 * it. CanRead has to hold before Fill is called, as Split takes the first line after the metadata
 * for a header without a check.
 */
using System.Reflection;
using System.Text;
using Keystave.Modules;

namespace Keystave.Configuration.Formats;

/// <summary>Sections, each below its line "section.NAME:", that are texts of their own in one of the single formats.</summary>
internal sealed class CompoundFormat(params IConfigFormat[] sectionFormats) : IConfigFormat
{
    public bool CanRead(string text) => MetadataHeader.Skip(new StringReader(text)).Line is { } line && IsHeader(line);

    public void ReadMetadata(ConfigFile metadata, string text) => MetadataHeader.Read(metadata, text);

    public void Fill(ConfigFile config, string text)
    {
        if (config is not CompoundConfig)
        {
            throw new KeystaveException(
                $"class {config.GetType().Name} should be inherited from CompoundConfig in order to be processed as compound");
        }

        MetadataHeader.Read(config, text);
        PropertyInfo[] properties = config.GetType().GetProperties();
        foreach ((string name, string content) in Split(text))
        {
            // Case doesn't count, and a section that no property is named after is passed over.
            if (Array.Find(properties, property => property.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } property)
            {
                property.SetValue(config, ReadSection(property, content));
            }
        }
    }

    private static bool IsHeader(string line) =>
        line.StartsWith("section.", StringComparison.Ordinal) && line.EndsWith(':');

    /// <summary>Each section begins with as many empty lines as the file has before it, so that its lines count as in the file.</summary>
    private static OrderedDictionary<string, string> Split(string text)
    {
        var sections = new OrderedDictionary<string, string>();
        using var lines = new StringReader(text);
        (string? line, int number) = MetadataHeader.Skip(lines);
        string name = NameIn(line!);
        StringBuilder content = new StringBuilder().Append('\n', number);
        int start = number;
        while ((line = lines.ReadLine()) is not null)
        {
            number++;
            if (IsHeader(line))
            {
                // When a name comes twice, the later section replaces the earlier one.
                sections[name] = content.ToString();
                name = NameIn(line);
                content.Clear().Append('\n', number);
                start = number;
            }
            else
            {
                content.Append(line).Append('\n');
            }
        }

        if (content.Length > start)
        {
            sections[name] = content.ToString();
        }

        return sections;
    }

    private static string NameIn(string header) => header["section.".Length..^1];

    private ConfigFile ReadSection(PropertyInfo property, string content)
    {
        Type type = property.PropertyType;
        if (!type.IsAssignableTo(typeof(ConfigFile)))
        {
            throw new KeystaveException($"Every property in CompoundConfig should be ConfigFile inheritor, but {type.Name} {property.Name} is not");
        }

        if (type.IsAbstract)
        {
            throw new KeystaveException(
                $"Currently, abstract property types are not supported in compound configs. Field {type.Name} {property.Name}");
        }

        var section = (ConfigFile)Activator.CreateInstance(type)!;
        // Order matters: a format that accepts every text must come last, and without one Find
        // could give null here.
        Array.Find(sectionFormats, format => format.CanRead(content))!.Fill(section, content);
        return section;
    }
}
