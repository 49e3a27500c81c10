/*
 * Assigns components to groups and widens a set of groups by what they depend on. The constructor
 * walks the settings depth first from each group with dependencies and stores all it reaches, so
 * later lookups need no recursion. A circular dependency makes the constructor throw.
 */
using Keystave.Modules;

namespace Keystave.Saves;

/// <summary>Knows which components are written together, and which groups with which others.</summary>
internal sealed class SaveGroups
{
    private readonly SaveSettingsSection settings;

    /// <summary>Each group with all groups that it brings along, directly or through others.</summary>
    private readonly Dictionary<string, List<string>> fullDependencies = [];

    public SaveGroups(SaveSettingsSection settings)
    {
        this.settings = settings;
        foreach (string group in settings.GroupsDependencies.Keys)
        {
            var reached = new List<string>();
            Visit(group, [], reached);
            fullDependencies.Add(group, reached);
        }
    }

    /// <summary>
    /// A component that the settings don't list goes to the default group.
    /// </summary>
    public string GetGroupFor(string component) =>
        settings.SaveComponentGroups.GetValueOrDefault(component, SaveSettingsSection.DefaultGroup);

    /// <summary>
    /// Evaluated lazily, going through the given groups twice; Union drops duplicates.
    /// </summary>
    public IEnumerable<string> WithDependencies(IEnumerable<string> groups) =>
        groups.Union(groups.SelectMany(group => fullDependencies.GetValueOrDefault(group, [])));

    private void Visit(string group, List<string> path, List<string> reached)
    {
        if (path.Contains(group))
        {
            throw new KeystaveException($"Circular dependency found!'{group}' is already on the list");
        }

        path.Add(group);
        foreach (string next in settings.GroupsDependencies.GetValueOrDefault(group, []))
        {
            // With A to B and C, and both to D, the second D is skipped. A group still on the path
            // is visited again only so that the check above throws.
            if (!reached.Contains(next) || path.Contains(next))
            {
                reached.Add(next);
                Visit(next, path, reached);
            }
        }

        // Leaves only the ancestors on the path; otherwise the second D would pass for a cycle.
        path.Remove(group);
    }
}
