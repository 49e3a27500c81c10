namespace Keystave.Configuration;

/// <summary>
/// On a table that keeps nothing of its record objects: one of them serves for all rows. A cell that a row leaves out
/// then has the value of the row before.
/// </summary>
public interface IRecycleCsvRecord;
