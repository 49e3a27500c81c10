namespace Brightloom.Framework.Http;

/// <summary>Knows which server serves what.</summary>
public interface IScopedHostProvider
{
    string GetHostFor(string scope);
}
