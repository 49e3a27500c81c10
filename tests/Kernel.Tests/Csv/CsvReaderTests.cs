/*
 * Records the visitor calls that CsvReader makes as one string, where | closes a cell, / a line
 * and . the file, and compares it with the expected one.
 */
namespace Keystave.Tests.Csv;

public class CsvReaderTests
{
    /// <summary>
    /// A separator at the end of a line opens no further cell, and blank lines make no record. A
    /// quote inside a cell is plain text, and one that is never closed drops everything from there
    /// on.
    /// </summary>
    [Theory]
    [InlineData("a;b;", "a|b|/.")]
    [InlineData(";", "|/.")]
    [InlineData("a;;b", "a||b|/.")]
    [InlineData(" a ;b\r\n\r\nc\rd\n", " a |b|/c|/d|/.")]
    [InlineData("\"a;b\";\"say \"\"hi\"\"\";c", "a;b|say \"hi\"|c|/.")]
    [InlineData("\"one\r\n\r\ntwo\";x\r\ny", "one\n\ntwo|x|/y|/.")]
    [InlineData("5\" nail;x\ny\" z;w\nlast", "5\" nail|x\ny\" z|w|/last|/.")]
    [InlineData("a\n\"open;b\nc", "a|/.")]
    [InlineData("", ".")]
    public void Texts_become_records_and_cells(string text, string expected)
    {
        var seen = new Seen();
        new CsvReader(seen).Read(text);
        Assert.Equal(expected, seen.Text);
    }

    private sealed class Seen : ICsvParsingVisitor
    {
        public string Text { get; private set; } = "";

        public void OnCellParsed(string value) => Text += value + "|";

        public void OnLineEnd() => Text += "/";

        public void OnFileEnd() => Text += ".";
    }
}
