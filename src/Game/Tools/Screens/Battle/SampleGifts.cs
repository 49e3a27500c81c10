/*
 * Hands out rewards at the press of a key, once per press and only while there is a hero. Shield,
 * life and slow field go straight into the world at the hero, experience goes to the stage, and
 * boxes are placed through the waves shared with the rest of the screen.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Input;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Battle.Rules.Experience;
using Brightloom.Vantra.Battle.Rules.Player;

namespace Brightloom.Vantra.Tools.Screens.Battle;

/// <summary>Keys for what otherwise comes by luck or merit: a shield, another life, a slow field, a new level, boxes.</summary>
internal sealed class SampleGifts(
    World world, PlayerInput input, IPictures pictures, SampleWaves waves, StageExperience experience, BoxTemplates boxes, DropTemplates drops) : Component, IUpdated
{
    /// <summary>
    /// Built once and used as the pattern for each field that F7 creates.
    /// </summary>
    private readonly Template slowField = SlowFields.Create(pictures, radius: 3, slowing: 0.7f, seconds: 6);

    public void Update(FrameClock clock)
    {
        // Between a death and a new hero there is nobody for Only to return.
        if (world.Of<PlayerTag>().Count == 0)
        {
            return;
        }

        Entity hero = world.Of<PlayerTag>().Only();
        if (input.WentDown(Key.F5))
        {
            world.Add(hero, Shield.Against(hits: 5));
        }

        if (input.WentDown(Key.F6))
        {
            world.Of<Items<AdditionalLife>>()[hero].Add(new AdditionalLife { Id = "sample", HpToRestore = 1, ImmunityAfterRevive = 3 });
        }

        if (input.WentDown(Key.F7))
        {
            world.Add(world.Create(slowField), LocalTransform.AtPoint(world.Of<PlayerData>()[hero].Position));
        }

        if (input.WentDown(Key.F8))
        {
            // Adds just what is missing: at 30 of 100 that is 70.
            experience.Add(experience.MaxValue - experience.Value);
        }

        if (input.WentDown(Key.B))
        {
            waves.Place(boxes.Box, distance: 3);
        }

        if (input.WentDown(Key.Home))
        {
            waves.Place(drops.SkillBox, distance: 12);
        }

        if (input.WentDown(Key.End))
        {
            waves.Place(drops.GoldBox, distance: 3);
        }
    }
}
