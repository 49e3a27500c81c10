/*
 * Draws the hero as a stack of pictures on one body element, with the items' icons laid over the
 * character's own parts. The constructor builds the stack without any items. The nested Dressing
 * component has the outfit injected, dresses the hero when it is created, and again whenever an
 * item is put on or taken off. It also moves the body: a slow breath in each update, and a hop
 * that takes precedence over it.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Ui.Painting;
using Brightloom.Vantra.Meta.Equipment.Outfit;

namespace Brightloom.Vantra.Meta.Equipment.Wardrobe;

/// <summary>The hero before the mirror, in all that he wears; he turns to a new piece with a hop and a ring of sparks.</summary>
internal sealed class DressedHero : Element
{
    private const float Side = 470;

    /// <summary>The pictures of hero and items lie over each other in this square.</summary>
    private const float Drawn = 128;
    private const int Coat = 0;
    /// <summary>
    /// Not a layer of its own: it takes the place of Coat in the torso picture while armour is
    /// worn.
    /// </summary>
    private const int Shirt = 1;
    private const int Head = 2;
    private const int Scarf = 3;
    private const int Hands = 4;

    /// <summary>
    /// The pivot is at 0.92 of the height, level with the middle of the shadow (0.86 plus half of
    /// 0.12), so breath and hop stretch him from the ground up and his feet stay put.
    /// </summary>
    private readonly Element body = new() { Width = Side, Height = Side, Pivot = new Vector2(0.5f, 0.92f) };
    /// <summary>
    /// A type that comes in pairs has two entries here, and both get the same icon.
    /// </summary>
    private readonly List<(EquipmentType Type, Image Picture)> clothes = [];
    private readonly Image torso;
    private readonly Image scarf;

    public DressedHero()
    {
        Width = Side;
        Height = Side;
        BlocksInput = false;
        Attach(body);

        // What comes later lies above.
        torso = AddPart(Coat);
        AddPair(EquipmentType.Shoes, 13, 112, 30);
        AddItem(EquipmentType.Armour, 0, 87, 58);
        AddItem(EquipmentType.Belt, 0, 99, 38);
        AddPart(Head);
        scarf = AddPart(Scarf);
        AddItem(EquipmentType.Necklace, 0, 76, 34);
        AddItem(EquipmentType.Weapon, -54, 49, 50);
        // After the weapon, so that the hands close over it, and before the gloves, which cover
        // them.
        AddPart(Hands);
        AddPair(EquipmentType.Gloves, 48, 62, 26);
        Logic = [new Dressing(this)];
    }

    protected override void Paint(Painter painter) =>
        painter.Draw(painter.Pictures.Get("Effects/shadow"), new Rect(Side * 0.2f, Side * 0.86f, Side * 0.6f, Side * 0.12f), Color.White);

    private Image AddPart(int frame) => body.Attach(new Image("Characters/apprentice@4", Side) { FrameIndex = frame });

    private void AddPair(EquipmentType type, float x, float y, float size)
    {
        AddItem(type, -x, y, size);
        AddItem(type, x, y, size);
    }

    /// <param name="x">From the middle; what is on the left is turned around.</param>
    private void AddItem(EquipmentType type, float x, float y, float size) => clothes.Add((type, body.Attach(new Image
    {
        Width = size / Drawn * Side,
        Height = size / Drawn * Side,
        Offset = new Vector2(x, y - (Drawn / 2)) / Drawn * Side,
        Scale = new Vector2(x < 0 ? -1 : 1, 1),
    })));

    /// <summary>
    /// Sets every picture from the whole outfit, not just the changed one, so it can be repeated at
    /// any time. An empty slot clears its picture.
    /// </summary>
    private void Dress(IOutfit outfit)
    {
        foreach ((EquipmentType type, Image picture) in clothes)
        {
            picture.Picture = outfit.Get(type)?.Icon;
        }

        torso.FrameIndex = outfit.Get(EquipmentType.Armour) is null ? Coat : Shirt;
        scarf.Active = outfit.Get(EquipmentType.Necklace) is null;
    }

    private sealed class Dressing(DressedHero hero) : Component, IUpdated
    {
        [Inject]
        private IOutfit Outfit { get; set; } = null!;

        [Inject]
        private IOutfitEventsEmitter Events { get; set; } = null!;

        [Inject]
        private Screen Screen { get; set; } = null!;

        [Inject]
        private IPictures Pictures { get; set; } = null!;

        public void Update(FrameClock clock)
        {
            // The breath writes the scale directly and would overwrite the hop, so it waits until
            // the body is still. A breath takes 2π / 2.6, about 2.4 seconds; at its peak the scale
            // is 0.988 by 1.012.
            if (!hero.body.IsMoving())
            {
                float breath = 0.012f * MathF.Sin((float)clock.UnscaledNow * 2.6f);
                hero.body.Scale = new Vector2(1 - breath, 1 + breath);
            }
        }

        protected override void OnCreated()
        {
            // Must be there before the events are subscribed to, since OnPutOn relies on finding
            // it.
            hero.Add(new Particles(Canvas.BaseLayer + 1, () => Matrix3x2.CreateScale(Screen.Density)));
            Events.ItemPutOn += OnPutOn;
            Events.ItemTakenOff += OnTakenOff;
            hero.Dress(Outfit);
        }

        protected override void OnDestroyed()
        {
            Events.ItemPutOn -= OnPutOn;
            Events.ItemTakenOff -= OnTakenOff;
        }

        private void OnTakenOff(IEquipmentItem item) => hero.Dress(Outfit);

        private void OnPutOn(IEquipmentItem item)
        {
            hero.Dress(Outfit);
            // A breath or an unfinished hop may have left another scale; the new hop has to start
            // from the true size.
            hero.body.Scale = Vector2.One;
            hero.body.ScaleTo(new Vector2(1.14f, 0.86f)).For(0.06f).Yoyo(1).Unscaled();
            hero.Get<Particles>()!.Burst(new Bursts(Pictures).Ring, hero.BoundsOnCanvas().Center);
        }
    }
}
