using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Show.Arena;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Light around the hero in great moments.</summary>
public static class Lights
{
    /// <summary>A ring of light that runs outwards and fades, on the ground so that no danger hides behind it.</summary>
    public static Template Spreading(IPictures pictures) =>
        Ring(pictures, isFlat: true, new LookChange(0.7f) { FromSize = 0.15f, ToTint = Color.White.Fade(0), EndsEntity = true });

    /// <summary>A ring that closes in on who lies in its middle. Nothing can hurt him, so it covers the crowd.</summary>
    public static Template Gathering(IPictures pictures) =>
        Ring(pictures, isFlat: false, new LookChange(1.5f) { ToSize = 0.2f, Growth = Ease.InQuad, FromTint = Color.White.Fade(0), EndsEntity = true });

    /// <summary>A blink of light over the ground.</summary>
    public static Template Flare(IPictures pictures) => new Template("flare")
        .With(LocalTransform.At(default))
        .With(Appearance.Of(pictures.Frames("Effects/light"), 16) with { IsFlat = true })
        .With(new LookChange(0.45f) { FromSize = 0.6f, FromTint = Color.Hex("#FFE9B8"), ToTint = Color.Hex("#FFE9B8").Fade(0), EndsEntity = true });

    public static BurstStyle Sparks(IPictures pictures) => new()
    {
        Pictures = pictures.Frames("Effects/spark"),
        Count = 16,
        Distance = new(0.4f, 0.8f),
        Speed = new(3, 7),
        Drag = 0.96f,
        Life = new(0.5f, 0.8f),
        Size = new(0.3f, 0.6f),
    };

    private static Template Ring(IPictures pictures, bool isFlat, LookChange change) => new Template("ring of light")
        .With(LocalTransform.At(default))
        .With(Appearance.Of(pictures.Frames("Battle/level-up"), 7) with { IsFlat = isFlat })
        .With(change);
}

/// <summary>Shows a fallen hero on the ground while light gathers around him, and lets him jump up again.</summary>
public sealed class ShowRevivalSystem(World world, Particles particles, CameraShake shake, IPictures pictures)
    : EntitySystem(world, world.With<PlayerTag, Revive, Appearance>().With<LocalTransform, BodyLanguage>())
{
    private static readonly Color Glow = Color.Hex("#FFE9A8A0");
    private const float InFront = 32;
    private static readonly Vector2 Sunk = new(1.05f, 0.88f);

    /// <summary>The picture of the hero with his eyes closed.</summary>
    private const int Resting = 13;

    private readonly Template gathering = Lights.Gathering(pictures);
    private readonly Template spreading = Lights.Spreading(pictures);
    private readonly BurstStyle sparks = Lights.Sparks(pictures);
    private readonly BurstStyle shreds = Heroes.Shreds(pictures) with { Count = 24, Speed = new(2, 7), Life = new(0.5f, 0.9f) };
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly Components<Items<AdditionalLife>> lives = world.Of<Items<AdditionalLife>>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<BodyLanguage> bodies = world.Of<BodyLanguage>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private bool isSaved;
    private bool isDown;

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow hero in Entities)
        {
            Vector2 place = transforms[hero].Point;
            bool wasDown = isDown, wasSaved = isSaved;
            isDown = revives[hero].IsReviving;
            if (isDown && !wasDown)
            {
                particles.Burst(shreds, place);
                shake.Start(width: 0.25f, seconds: 0.35f);
            }

            // Who is still asked whether he wants another life has none yet, and lies in the dark.
            isSaved = isDown && lives.Has(hero) && lives[hero].Count > 0;
            if (isDown)
            {
                looks[hero].Frame = Resting;
                looks[hero].Stretch = Sunk;
                looks[hero].Flash = isSaved ? Glow : default;
                if (isSaved && !wasSaved)
                {
                    commands.Add(commands.Create(gathering), LocalTransform.At(new Vector3(place, -InFront)));
                }
            }
            else if (wasSaved)
            {
                bodies[hero] = default;
                particles.Burst(sparks, place);
                commands.Add(commands.Create(spreading), LocalTransform.AtPoint(place));
            }
        }

        commands.Play();
    }
}
