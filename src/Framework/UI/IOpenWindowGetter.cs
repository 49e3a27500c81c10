using System.Diagnostics.CodeAnalysis;

namespace Brightloom.Framework.UI;

/// <summary>Finds an open window by its type.</summary>
public interface IOpenWindowGetter
{
    /// <summary>The oldest one.</summary>
    bool TryGet<T>([NotNullWhen(true)] out T? window)
        where T : Window;
}
