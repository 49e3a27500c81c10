using System.Globalization;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>How much room creeps need where they appear: one cell, unless the table says otherwise.</summary>
[Config("creeps_data", typeof(CreepsConfig), LocalOnly = true)]
public interface ICreepsConfig
{
    /// <summary>It may appear where others stand.</summary>
    bool IgnoresGrid(string id);

    SpawnableBounds GetBoundsFor(string id);
}

public sealed class CreepsConfig : TableConfigFile<CreepsConfigRecord>, ICreepsConfig
{
    public bool IgnoresGrid(string id) => Find(id)?.IgnoreGrid == "True";

    public SpawnableBounds GetBoundsFor(string id) => Find(id)?.ParseBounds() ?? new SpawnableBounds(1, 1);

    private CreepsConfigRecord? Find(string id) => Values.Find(record => record.Id == id);
}

public sealed class CreepsConfigRecord : ICsvRecord
{
    public string Id { get; set; } = "";

    public string IgnoreGrid { get; set; } = "";

    /// <summary>Cells across and up: "2x3".</summary>
    public string Bounds { get; set; } = "";

    internal SpawnableBounds ParseBounds()
    {
        string[] sides = Bounds.Split('x');
        return new SpawnableBounds(int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture));
    }
}
