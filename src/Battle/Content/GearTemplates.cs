/*
 * Turns a GearObject into the template of its shot or field. Get looks in the cache first; on a
 * miss the switch picks a design and a sound, and the second Create builds the shot for the
 * player's team. Callers share one template per gear, so a change made to a returned one shows
 * wherever that gear is used.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Battle.Content.Skills;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>The templates of what the hero's equipment puts into the arena, made when first needed.</summary>
public sealed class GearTemplates(IPictures pictures) : IGearTemplates
{
    /// <summary>The <see cref="DamageSource"/> of them all.</summary>
    public const string Source = "Equipment";

    private readonly Dictionary<GearObject, Template> templates = [];

    public Template Get(GearObject gear)
    {
        if (!templates.TryGetValue(gear, out Template? template))
        {
            templates.Add(gear, template = Create(gear));
        }

        return template;
    }

    /// <summary>
    /// LooseThreads bypasses the overload for shots, so neither Source nor a sound is passed for
    /// it. An unlisted value throws before Get has stored anything.
    /// </summary>
    private Template Create(GearObject gear) => gear switch
    {
        GearObject.PinRing => Create(Bursting(new EndDesign(Pin, Count: 12)), "pins"),
        GearObject.Thump => Create(ShotBursts.Blast(size: 7, damage: 2, knock: 16), "blast"),
        GearObject.Flame => Create(ShotBursts.Fire with { Size = 2.6f }, "fire"),
        GearObject.LooseThreads => SlowFields.Create(pictures, radius: 3.2f, slowing: 0.5f, seconds: 12).With<MoveWithPlayerTag>(),
        _ => throw new ArgumentOutOfRangeException(nameof(gear), gear, "No equipment brings it."),
    };

    private Template Create(ShotDesign design, string sound) =>
        design.Create(Source, sound, TeamId.Player, isMain: false, pictures).Shot.With(new TeamMarker { TeamId = TeamId.Player });

    /// <summary>
    /// PinRing sheds 12 of these; at Speed 11 for a Life of 0.7 each covers about 7.7 units.
    /// </summary>
    private static ShotDesign Pin => new() { Picture = "Shots/ThornGlobe-pin", Size = 1.8f, Girth = 0.12f, Damage = 1.5f, Hits = 2, Speed = 11, Life = 0.7f };

    /// <summary>A flash that is gone at once, and leaves this.</summary>
    private static ShotDesign Bursting(EndDesign end) => new() { Picture = "Effects/glow", Size = 5, Damage = 0, Hits = 0, Life = 0.1f, Ends = [end] };
}
