using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <summary>A row that other tables name by its id.</summary>
public abstract class IdRecord : IKnowsLine
{
    public int Line { get; set; }

    public string Id { get; set; } = "";
}

/// <summary>A section whose rows become something that is found by their ids.</summary>
public abstract class IdTable<TRecord, TResult> : CsvConfigFile<TRecord>
    where TRecord : IdRecord, new()
{
    private readonly Dictionary<string, TResult> results = [];

    public IReadOnlyCollection<string> Ids => results.Keys;

    /// <summary>Null if no row has this id.</summary>
    public TResult? Find(string id) => results.GetValueOrDefault(id);

    protected abstract TResult Make(TRecord row);

    protected sealed override void ProcessInternal(TRecord record)
    {
        if (!results.TryAdd(record.Id, Make(record)))
        {
            throw new FormatException($"\"{record.Id}\" stands there twice.");
        }
    }

    /// <summary>Makes one thing of each position in the lists of a row.</summary>
    /// <param name="lists">The number of cells in each, by the name of their column.</param>
    protected static T[] MakeEach<T>(Func<int, T> make, params (string Column, int Count)[] lists)
    {
        int count = lists[0].Count;
        foreach ((string column, int own) in lists)
        {
            if (own != count || own == 0)
            {
                throw new FormatException($"{column} has {own} cells, {lists[0].Column} has {count}: each needs one of both.");
            }
        }

        return [.. Enumerable.Range(0, count).Select(make)];
    }
}
