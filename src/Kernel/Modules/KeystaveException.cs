namespace Keystave.Modules;

/// <summary>Base of every error that the kernel and its modules define themselves.</summary>
public class KeystaveException : Exception
{
    public KeystaveException()
    {
    }

    public KeystaveException(string message)
        : base(message)
    {
    }

    public KeystaveException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
