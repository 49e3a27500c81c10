using System.Reflection;

namespace Brightloom.Engine.Entities;

/// <summary>Writes components out for the log, also those that have no text form of their own.</summary>
internal static class ComponentText
{
    internal static string Of(object? component, Type type)
    {
        FieldInfo[] fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public);
        string? text = component?.ToString();
        if (text != null && text != type.ToString())
        {
            return text.StartsWith(type.Name, StringComparison.Ordinal) ? text : $"{type.Name} {text}";
        }

        return fields.Length == 0
            ? type.Name
            : $"{type.Name} {{ {string.Join(", ", fields.Select(field => $"{field.Name} = {field.GetValue(component)}"))} }}";
    }
}
