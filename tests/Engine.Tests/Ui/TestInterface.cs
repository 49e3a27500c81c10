/*
 * Runs the real game loop without a window and supplies pictures, glyphs, renderer and sound
 * itself, with fixed answers that make layouts predictable. The constructor builds the loop, then
 * registers and loads a scene whose builder creates the Canvas. Tests attach elements through
 * Show, queue input on Loop.Input and advance time with Steps.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Sound;
using Brightloom.Engine.Ui;

namespace Brightloom.Engine.Tests.Ui;

/// <summary>A game without a window: 1080 x 1920 pixels, one for each unit, letters half as wide as they are high.</summary>
internal sealed class TestInterface : IPictures, IGlyphs, IRenderer, ISoundDevice
{
    private readonly Picture picture = new("any", new Vector2(100, 50));

    public TestInterface()
    {
        Loop = new GameLoop(Platform.Headless() with { Renderer = this, Pictures = this, Glyphs = this, Sound = this });
        picture.Place(new Page(), new Maths.Rect(0, 0, 1, 1));
        // Comes after Loop is set, because the canvas is built on Loop.Ui, and before the scene is
        // loaded by its name.
        Loop.Scenes.Register("Test", scene => scene.Attach(Canvas = new Canvas(Loop.Ui)));
        Scene = Loop.Scenes.Load("Test");
    }

    public GameLoop Loop { get; }

    public Scene Scene { get; }

    public Canvas Canvas { get; private set; } = null!;

    public int QuadsDrawn { get; private set; }

    public float Ascent => 0.8f;

    public float LineHeight => 1;

    public float MasterVolume { get; set; }

    /// <summary>Puts an element on the screen and lays it out.</summary>
    public T Show<T>(T element)
        where T : Element
    {
        Canvas.Attach(element);
        Loop.Step();
        return element;
    }

    public void Steps(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Loop.Step();
        }
    }

    /// <summary>
    /// Both events wait for the same step, so a tap takes one step.
    /// </summary>
    public void Click(float x, float y)
    {
        Loop.Input.PointerDown(new Vector2(x, y));
        Loop.Input.PointerUp(new Vector2(x, y));
        Loop.Step();
    }

    /// <summary>
    /// Given per unit of font size: at size 20 a letter is 10 wide.
    /// </summary>
    public float Advance(int codePoint, FontWeight weight) => 0.5f;

    /// <summary>
    /// A space has no picture but keeps the size of a letter.
    /// </summary>
    public Glyph Get(int codePoint, FontWeight weight, float pixelSize, float outline = 0) =>
        new(codePoint == ' ' ? null : picture, Vector2.Zero, new Vector2(pixelSize / 2, pixelSize));

    public Picture Get(string name) => picture;

    public Picture[] Frames(string name) => [picture];

    public void Draw(DrawList list, Color background) => QuadsDrawn = list.QuadCount;

    public IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false) => null;

    private sealed class Page() : TexturePage(128, 128);
}
