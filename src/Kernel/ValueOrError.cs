namespace Keystave;

/// <summary>The result of something that may fail in an expected way: a value, or an error that says why there is none.</summary>
public readonly struct ValueOrError<TValue, TError>(TValue? value, TError? error)
    where TValue : class
{
    public TValue? Value { get; } = value;

    public TError? Error { get; } = error;

    public bool IsOk => Value is not null;

    public bool HasError => Value is null;

    public static implicit operator ValueOrError<TValue, TError>(TValue? value) => FromValue(value);

    public static ValueOrError<TValue, TError> FromValue(TValue? value) => new(value, default);

    public static ValueOrError<TValue, TError> FromError(TError error) => new(null, error);
}
