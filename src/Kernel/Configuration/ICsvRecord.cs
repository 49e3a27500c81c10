namespace Keystave.Configuration;

/// <summary>
/// One row of a table. Its public properties are the columns: whole numbers, floats, texts, booleans, enumerations, and
/// lists of texts, which take the cells of several columns of the same name.
/// </summary>
public interface ICsvRecord;
