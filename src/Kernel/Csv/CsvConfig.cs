namespace Keystave.Csv;

/// <summary>How a table is written.</summary>
/// <param name="NewLineMark">For those who write tables; reading accepts every line end.</param>
public sealed record CsvConfig(char Delimiter, string NewLineMark, char QuotationMark)
{
    public static CsvConfig Default { get; } = new(';', "\r\n", '"');
}
