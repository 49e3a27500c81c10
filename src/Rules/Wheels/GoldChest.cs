/*
 * Draws what a gold chest holds and what it lets the hero win, and places a gold box in the arena
 * when certain stages start. WheelTurns calls TryGetOptions, has the selection shown, then hands
 * the same selection to Apply, which activates the won boosters. Two configs feed the draw: one
 * lists the supplies and how many of each lie inside, the other the weighted numbers of wins.
 * GoldBoxPlacer takes no part in the draw; it only spawns the template.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Brightloom.Framework.Utils.Random;
using Keystave.Configuration;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Battle.Rules.Wheels;

/// <summary>What is in a gold box: gold, more of it in later episodes.</summary>
public sealed class GoldChest(
    IGoldChestConfig config,
    IGoldChestSuppliesConfig supplies,
    ISupplyGoldProvider amounts,
    SkillsActivator activator,
    BattleRandom random,
    WheelTurns turns) : Wheel(turns)
{
    public override string Name => "gold-box";

    protected internal override bool TryGetOptions([MaybeNullWhen(false)] out Selection selection)
    {
        Rng rng = random.Next();
        List<Skill> items = [];
        foreach (SuppliesAmountConfig supply in supplies.Supplies)
        {
            // Supplies that yield no booster, or one whose Gold is null, are passed over without a
            // log entry.
            if (supply.Type.Create(amounts.GetGoldAmountFor(supply.Type.Id ?? "")) is { Gold: not null } booster)
            {
                // Amount sets the odds: with amounts 3 and 1 there are four places, so each draw
                // takes the first kind three times in four.
                items.AddRange(Enumerable.Repeat(new Skill(booster, 1), supply.Amount));
            }
        }

        rng.Shuffle(CollectionsMarshal.AsSpan(items));
        SpinVariant? spin = new WeightedMap<SpinVariant>(random.NextSource(), config.Variants.Select(variant => (variant, variant.Weight))).Get();
        // False leaves the selection null, so WheelTurns neither shows the chest nor calls Apply.
        if (spin is null || items.Count == 0)
        {
            Log.Error("The gold chest is empty: see gold_chest.json and gold_chest_supplies.json.");
            selection = null;
            return false;
        }

        // Places are drawn with replacement, so there may be more wins than items. Storing them in
        // a list fixes the draw: what is shown is also what Apply gives.
        selection = new Selection(items, [.. Enumerable.Range(0, spin.NumberOfSelections).Select(_ => rng.NextInt(0, items.Count))]);
        return true;
    }

    protected internal override void Apply(Selection selection)
    {
        foreach (Skill supply in selection.SelectedItems)
        {
            // A place drawn twice is activated twice; unlike in WheelOfFortune, no win is dropped
            // in favour of a higher level.
            Safely.Run(() => activator.Activate(supply, fromWheelOfFortune: true), $"Winning {supply}");
        }
    }
}

/// <summary>From the second episode on, a gold box hops into the arena as soon as the fight begins.</summary>
public sealed class GoldBoxPlacer(World world, IDropTemplates templates, IStageSelector stages) : IStageStartedListener
{
    private static readonly Vector2 Place = new(0, 3);

    public Task OnStageStarted()
    {
        // A null stage fails this pattern too, so nothing is spawned then.
        if (stages.Stage is { Mode: DefaultMode, Number: > 1 })
        {
            AnimatedSpawn.Begin(world.Systems.Get<BeginFrame>().CreateBuffer(), templates.GoldBox, Place, Place);
        }

        return Task.CompletedTask;
    }
}

/// <summary>Knows how much gold is in each kind of supply.</summary>
public interface ISupplyGoldProvider
{
    /// <param name="id">One of <see cref="SkillTypes.Supplies"/>.</param>
    int GetGoldAmountFor(string id);
}

[Config("gold_chest", typeof(GoldChestConfig))]
public interface IGoldChestConfig
{
    IReadOnlyList<SpinVariant> Variants { get; }
}

public sealed class GoldChestConfig : ConfigFile, IGoldChestConfig
{
    public List<SpinVariant> Variants { get; set; } = [];

    IReadOnlyList<SpinVariant> IGoldChestConfig.Variants => Variants;
}

[Config("gold_chest_supplies", typeof(GoldChestSuppliesConfig))]
public interface IGoldChestSuppliesConfig
{
    IReadOnlyList<SuppliesAmountConfig> Supplies { get; }
}

public sealed class GoldChestSuppliesConfig : ConfigFile, IGoldChestSuppliesConfig
{
    public List<SuppliesAmountConfig> Supplies { get; set; } = [];

    IReadOnlyList<SuppliesAmountConfig> IGoldChestSuppliesConfig.Supplies => Supplies;
}

/// <summary>How often a kind of supply lies in the chest.</summary>
public sealed record SuppliesAmountConfig([property: JsonProperty("Type")] BoosterConfig Type, [property: JsonProperty("Amount")] int Amount);
