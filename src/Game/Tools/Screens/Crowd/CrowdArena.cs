/*
 * Runs a small entity world and draws it with one sprite batch. The constructor creates the hero,
 * adds the systems in the order they have to run, and fills the arena. Each Update turns the
 * pointer into a velocity for the hero and then advances the world, where creeps chase, physics
 * moves them and the turnover replaces the dead. Paint only reads the components left by that
 * update, and picks animation frames from the world's clock.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Physics;
using Brightloom.Engine.Transforms;

namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>A small battle: its world, its systems in their order, the hero below the pointer, and the picture of it all.</summary>
internal sealed class CrowdArena : Component, IUpdated, IPainted
{
    /// <summary>
    /// Creep.Kind is an index into this list, and the turnover draws it below the list's length.
    /// The pictures are loaded in the same order, so a new entry needs nothing else.
    /// </summary>
    public static readonly string[] Kinds =
        ["Creeps/round", "Creeps/long", "Creeps/needles", "Creeps/fat", "Creeps/moth", "Creeps/dust-bunny", "Creeps/button-beetle"];

    private const float HeroSpeed = 9;

    private readonly GameLoop loop;
    private readonly World world = new();
    private readonly Query creeps;
    private readonly Components<Creep> looks;
    private readonly Components<Dying> deaths;
    private readonly Components<LocalTransform> transforms;
    private readonly Components<Velocity> velocities;
    private readonly Components<Collider> colliders;
    private readonly Entity hero;
    private readonly SpriteBatch batch = new();
    private readonly Camera camera;
    private readonly Picture[][] kinds;
    private readonly Picture[] heroFrames;
    private Vector2 goal;

    public CrowdArena(GameLoop loop)
    {
        this.loop = loop;
        camera = new Camera(loop.Screen) { Size = 15 };
        kinds = [.. Kinds.Select(loop.Platform.Pictures.Frames)];
        heroFrames = loop.Platform.Pictures.Frames("Characters/hero");
        creeps = world.With<Creep, LocalTransform, Velocity>();
        looks = world.Of<Creep>();
        deaths = world.Of<Dying>();
        transforms = world.Of<LocalTransform>();
        velocities = world.Of<Velocity>();
        colliders = world.Of<Collider>();
        hero = world.Create();
        world.Add(hero, new Hero());
        world.Add(hero, LocalTransform.At(default));
        world.Add(hero, new Velocity());
        world.Add(hero, new Collider { Kind = ColliderKind.Body, Category = Turnover.HeroBits, Shape = Shape.Circle(0.9f) });
        // The chase sets velocities before the physics uses them, and the turnover comes last.
        // Populate places creeps around the hero's position, so the hero must already have its
        // marker and transform.
        world.Systems.Root.Add<ChaseHero>();
        world.Systems.Root.Add<PhysicsSystem>();
        Turnover = world.Systems.Root.Add<Turnover>();
        Turnover.Populate();
    }

    public Turnover Turnover { get; }

    public int Layer => 0;

    public void Update(FrameClock clock)
    {
        // Whoever sets a slider doesn't call the crowd there.
        if (loop.Input.Events.Count > 0 && loop.Ui.Pointer.Over is null)
        {
            goal = camera.ToWorld(loop.Input.Pointer);
        }

        Vector3 position = transforms[hero].Position;
        Vector2 way = goal - new Vector2(position.X, position.Y);
        // Dividing by at least 1 gives full speed from a distance of 1 on and slows the hero down
        // nearer the goal: 4 away gives 9, half a unit away gives 4.5, and 0 gives 0 without a
        // division by zero.
        velocities[hero].Value = way / Math.Max(way.Length(), 1) * HeroSpeed;
        world.Update(clock.Delta);
    }

    public void Paint(DrawList list)
    {
        batch.Clear();
        float time = (float)world.Now;
        foreach (EntityRow row in creeps)
        {
            Creep creep = looks[row];
            Picture[] frames = kinds[creep.Kind];
            bool isDying = deaths.Has(row);
            // A dying creep has lost its collider, so its size starts from 1 and shrinks with its
            // scale. Frames change ten times a second: time 1.2 and phase 0.55 give 17, which is
            // frame 1 of 4.
            Add(frames[(int)((time + creep.Phase) * 10) % frames.Length], row, isDying ? 1 : colliders[row].Shape.Radius * 2.8f, isDying);
        }

        bool walks = velocities[hero].Value.Length() > 1;
        // Frames 0 to 3 are for standing and 4 to 7 for walking, so the hero needs at least eight
        // pictures.
        Add(heroFrames[walks ? 4 + ((int)(time * 12) % 4) : (int)(time * 6) % 4], hero, 2.4f, flashes: false);
        batch.Paint(list, camera);
    }

    private void Add(Picture picture, Entity entity, float size, bool flashes)
    {
        LocalTransform transform = transforms[entity];
        size *= transform.Scale;
        // Death reverses the velocity, so the test is inverted for the dying: they keep facing the
        // way they walked while they fly backwards. A negative width mirrors the picture.
        bool facesLeft = velocities[entity].Value.X < 0 != flashes;
        batch.Add(new Sprite
        {
            Picture = picture,
            Position = transform.Point,
            Depth = transform.Position.Y - (size * 0.35f), // Who stands farther down is nearer, and feet are what stands.
            Size = new Vector2(facesLeft ? -size : size, size),
            Tint = Color.White,
            Flash = flashes ? Color.White : Color.Transparent,
        });
    }
}
