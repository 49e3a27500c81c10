using Keystave;

namespace Brightloom.Vantra.Tests.Content;

/// <summary>The rows of a shipped table as the game reads them, the header first.</summary>
internal sealed class Table : ICsvParsingVisitor
{
    private readonly List<string[]> rows = [];
    private readonly List<string> cells = [];

    private Table()
    {
    }

    public static List<string[]> Read(string name, string text)
    {
        var table = new Table();
        new CsvReader(table).Read(text);

        // A quotation mark too many makes one row of all that follow, or none at all.
        int lines = text.Split('\n').Count(line => line.Trim().Length > 0);
        Assert.True(table.rows.Count == lines, $"{name} has {lines} lines but {table.rows.Count} rows: look for a quotation that isn't closed.");
        Assert.True(lines > 1, $"{name} has no row below its header.");
        return table.rows;
    }

    void ICsvParsingVisitor.OnCellParsed(string value) => cells.Add(value);

    void ICsvParsingVisitor.OnLineEnd()
    {
        rows.Add([.. cells]);
        cells.Clear();
    }

    void ICsvParsingVisitor.OnFileEnd()
    {
    }
}
