using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>The templates of all creeps by the names under which <see cref="Creeps"/> lists them, made when first needed.</summary>
public sealed class CreepTemplates(IEnemyBasicParametersProvider values, IPictures pictures)
{
    private readonly Dictionary<string, Template> templates = [];

    public Template Get(string name)
    {
        if (!templates.TryGetValue(name, out Template? template))
        {
            CreepKind kind = Creeps.All.FirstOrDefault(kind => kind.Name == name)
                ?? throw new ArgumentException($"There is no creep \"{name}\", only: {string.Join(", ", Creeps.All.Select(kind => kind.Name))}.");
            templates.Add(name, template = Creeps.Create(kind, values.Get(name), pictures));

            // Only now, as creeps may call each other.
            kind.Summons?.GiveTo(template, name, Get(kind.Summons.Creep), pictures);
        }

        return template;
    }
}
