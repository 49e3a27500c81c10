namespace Keystave.Csv;

/// <summary>Is told what a <see cref="CsvReader"/> finds, cell by cell.</summary>
public interface ICsvParsingVisitor
{
    void OnCellParsed(string value);

    void OnLineEnd();

    void OnFileEnd();
}
