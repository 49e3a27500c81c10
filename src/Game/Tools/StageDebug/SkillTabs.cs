/*
 * Two debug tabs about skills, both built on the grid of SkillCells. A tap on a cell first lets
 * the tab change its own data, then has all cells drawn again from it. ActiveSkillsDebugView
 * collects wanted levels and changes the hero only in Apply. DebugAllowedSkillsView stores its
 * choices at once but hands them to the rules only in Apply.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Cards;
using Keystave;

namespace Brightloom.Vantra.Tools.StageDebug;

/// <summary>What the hero has learned: each tap on a skill is another level, and after the last one it is gone.</summary>
internal sealed class ActiveSkillsDebugView : Column, IDebugPanelTab
{
    private readonly PlayerSkills skills;
    private readonly SkillsActivator activator;
    /// <summary>
    /// The wanted levels, which start as what the hero owns. A skill he shouldn't have is missing
    /// here rather than held with 0.
    /// </summary>
    private readonly Dictionary<SkillType, int> levels;

    public ActiveSkillsDebugView(PlayerSkills skills, SkillsActivator activator, ISkillTemplates templates)
        : base(20)
    {
        (this.skills, this.activator) = (skills, activator);
        levels = skills.Owned.ToDictionary(skill => skill.Type, skill => skill.Level);
        Width = Length.Fill;
        Content = [new SkillCells(SkillTypes.All.Where(templates.Has), Show, Raise)];
    }

    public void Apply()
    {
        // Unwanted skills go first, so an old weapon is gone before a new one is activated. The
        // copied list lets Deactivate change Owned during the loop.
        foreach (Skill old in skills.Owned.Where(skill => !levels.ContainsKey(skill.Type)).ToList())
        {
            activator.Deactivate(old);
        }

        // Only skills whose level differs are activated, and straight at the wanted level: from 1
        // to 3 is one call with 3.
        foreach ((SkillType type, int level) in levels.Where(wanted => skills.LevelOf(wanted.Key) != wanted.Value).ToList())
        {
            activator.Activate(new Skill(type, level));
        }
    }

    private void Show(SkillType type, Cell cell)
    {
        int level = levels.GetValueOrDefault(type);
        cell.Caption = level > 0 ? $"{level}" : "";
        cell.IsChosen = level > 0;
    }

    /// <summary>
    /// With a MaxLevel of 3, taps lead from nothing to 1, 2, 3 and back to nothing.
    /// </summary>
    private void Raise(SkillType type)
    {
        int level = levels.GetValueOrDefault(type);
        if (level == type.MaxLevel)
        {
            levels.Remove(type);
            return;
        }

        // Only the first level of a weapon drops the others; raising it further leaves the rest
        // alone. The keys are copied because the loop removes from the same dictionary.
        if (type.IsWeapon && level == 0)
        {
            // A hero has one.
            foreach (SkillType other in levels.Keys.Where(other => other.IsWeapon).ToList())
            {
                levels.Remove(other);
            }
        }

        levels[type] = level + 1;
    }
}

/// <summary>Which skills may be offered from now on; this device remembers it for the next time.</summary>
internal sealed class DebugAllowedSkillsView : Column, IDebugPanelTab
{
    private readonly RuntimeSkillSelectorConfig rules;
    private readonly Dictionary<SkillType, StoredPreference<bool>> allowed;
    private readonly SkillCells cells;

    public DebugAllowedSkillsView(RuntimeSkillSelectorConfig rules, ISkillTemplates templates, Preferences preferences)
        : base(20)
    {
        this.rules = rules;
        SkillType[] all = [.. SkillTypes.All.Where(templates.Has)];
        // The default is true, so a skill that nobody has switched is allowed.
        allowed = all.ToDictionary(type => type, type => new StoredPreference<bool>(preferences, "cached.allowedSkill." + type.Id, true));
        Width = Length.Fill;
        Content =
        [
            new Row(20) { Content = [new ActionButton("None", () => SetAll(false)), new ActionButton("All", () => SetAll(true))] },
            cells = new SkillCells(all, (type, cell) => cell.IsLocked = !allowed[type].Value, Switch),
        ];
    }

    public void Apply()
    {
        // The first Value is the stored preference, the second its bool. The list is built anew,
        // so it replaces whatever the rules held, as do the two numbers below.
        rules.AllowedSkills = [.. allowed.Where(skill => skill.Value.Value).Select(skill => skill.Key.Id)];
        rules.SkillSlots = 6;
        rules.ProposeOnlyActiveUntil = 3;
    }

    /// <summary>An evolution comes with what it needs.</summary>
    private void Switch(SkillType type)
    {
        // Switching an evolution on also allows the parts of its recipe; switching it off leaves
        // them allowed. Each part must be among the skills with a template, or the lookup throws.
        allowed[type].Value = !allowed[type].Value;
        foreach (SkillType part in allowed[type].Value ? type.Recipe : [])
        {
            allowed[part].Value = true;
        }
    }

    private void SetAll(bool isAllowed)
    {
        foreach (StoredPreference<bool> skill in allowed.Values)
        {
            skill.Value = isAllowed;
        }

        // The two buttons aren't cells, so nothing else redraws the grid after them. Switch needs
        // no such call, as a tapped cell refreshes by itself.
        cells.Refresh();
    }
}

/// <summary>All skills as cells to tap: weapons, other active ones, passive ones, and behind each kind its evolutions.</summary>
internal sealed class SkillCells : ScrollView
{
    /// <summary>
    /// One action for each cell. Refresh runs them all, because a tap can change other cells too,
    /// such as a dropped weapon or the parts of an evolution.
    /// </summary>
    private readonly List<Action> shows = [];

    /// <param name="show">Writes on a cell what holds for its skill, also after each tap.</param>
    public SkillCells(IEnumerable<SkillType> types, Action<SkillType, Cell> show, Action<SkillType> tapped)
    {
        Width = Length.Fill;
        Height = 900;
        var grid = new Grid(columns: 6, spacing: 12) { Padding = 8 };
        // False sorts before true, so evolutions follow the plain skills of their family. The id
        // settles the rest, which keeps a skill in the same place each time. Boosters get no cell.
        foreach (SkillType type in types.Where(type => !type.IsBooster).OrderBy(type => type.Family).ThenBy(type => type.IsEvolution).ThenBy(type => type.Id, StringComparer.Ordinal))
        {
            var cell = new Cell(type.Icon(), type.Grade()) { Width = 122, Height = 122 };
            shows.Add(() => show(type, cell));
            cell.Clicked += () =>
            {
                tapped(type);
                Refresh();
            };
            grid.Attach(cell);
        }

        Content = [grid];
        // Calls show while the grid is still being constructed, so the owner must have filled the
        // data that show reads before creating it.
        Refresh();
    }

    public void Refresh() => shows.ForEach(show => show());
}
