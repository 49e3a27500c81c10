using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Content.Skills;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>One kind of creep as <see cref="Creeps"/> lists them. How strong it is stands in enemy_parameters.json.</summary>
/// <param name="Name">Its id in the tables; also its picture's, unless <see cref="Picture"/> names another.</param>
/// <param name="Size">Width of the picture in world units.</param>
/// <param name="Thread">The colour in which it unravels.</param>
public sealed record CreepKind(string Name, float Size, string Thread)
{
    public string Picture { get; init; } = "Creeps/" + Name;

    /// <summary>How many frames of it show the walk; 0 for all.</summary>
    public int Steps { get; init; }

    /// <summary>Radius of the body as a share of the picture's width.</summary>
    public float Girth { get; init; } = 0.3f;

    /// <summary>Share of its size by which the picture stands above the body.</summary>
    public float Raise { get; init; }

    /// <summary>Seconds between two frames of its walk.</summary>
    public float Step { get; init; } = 0.11f;

    /// <summary>The strength of a blow that it withstands without being thrown back.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>Seconds that it resists before it unravels.</summary>
    public float Resists { get; init; }

    /// <summary>Flies over the others and over walls.</summary>
    public bool Flies { get; init; }

    /// <summary>Stops now and then, and rushes at the hero.</summary>
    public Dash? Dash { get; init; }

    /// <summary>Shoots at the hero when he is near.</summary>
    public WeaponDesign? Weapon { get; init; }

    /// <summary>Calls others.</summary>
    public SummonWeaponDesign? Summons { get; init; }

    /// <summary>Wears a golden crown.</summary>
    public bool IsElite { get; init; }

    public Color ThreadColor => Color.Hex(Thread);
}

/// <summary>How a creep rushes at the hero; times in seconds.</summary>
public sealed record Dash(float Cooldown, float Prepare, float Duration, float Speed);

/// <summary>The templates of all creeps by the names under which <see cref="Creeps"/> lists them, made when first needed.</summary>
public sealed class CreepTemplates(IEnemyBasicParametersProvider values, ICreepsConfig creeps, IPictures pictures) : ISpawnables
{
    private readonly Dictionary<string, Template> templates = [];

    public Template Get(string name)
    {
        if (!templates.TryGetValue(name, out Template? template))
        {
            CreepKind kind = Creeps.All.FirstOrDefault(kind => kind.Name == name)
                ?? throw new ArgumentException($"There is no creep \"{name}\", only: {string.Join(", ", Creeps.All.Select(kind => kind.Name))}.");
            templates.Add(name, template = Creeps.Create(kind, values.Get(name), pictures).With(creeps.GetBoundsFor(name)));

            // Only now, as creeps may call each other.
            kind.Summons?.GiveTo(template, name, Get(kind.Summons.Creep), pictures);
        }

        return template;
    }

    Template? ISpawnables.Find(string id) => Creeps.All.Any(kind => kind.Name == id) ? Get(id) : null;
}
