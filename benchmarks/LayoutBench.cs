/*
 * Builds game loops that need no graphics card and enters into a BenchTable what their interface
 * costs in time, allocated bytes, rows and layout rounds. Run makes the one atlas that all
 * measurements share, over a temporary cache folder, and hands it to them in turn. Each
 * measurement puts up its own screen, through Show or by starting the game itself, and drives it
 * through Frames, where a frame is a step and a paint. NoTextures takes textures and draw lists
 * without doing anything, which leaves the processor's part of a frame.
 */
using System.Numerics;
using Brightloom.Bench.Harness;
using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Sound;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Text;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Wardrobe;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Scenes;

namespace Brightloom.Bench;

/// <summary>What the interface costs: long lists, still screens, and a screen full of controls with motions on it.</summary>
internal static class LayoutBench
{
    public static void Run(BenchTable table)
    {
        DirectoryInfo cache = Directory.CreateTempSubdirectory("vantra-bench");
        using (var atlas = new Atlas(new NoTextures(), new UserFolder(cache.FullName).Cache))
        {
            MeasureList(table, atlas);
            MeasureInventory(table, atlas);
            MeasureStillScreen(table, atlas);
            MeasureMotion(table, atlas);
        }

        // The atlas works on this folder, so it goes only after the using block has disposed of
        // the atlas.
        cache.Delete(recursive: true);
    }

    private static void MeasureList(BenchTable table, Atlas atlas)
    {
        (GameLoop longLoop, ScrollList<ListRow> longList) = ShowList(atlas, 1000);
        (GameLoop shortLoop, ScrollList<ListRow> shortList) = ShowList(atlas, 25);
        // A row takes 100 and 10 of spacing, so a height of 1800 holds 1800 / 110 = 16.4 of them
        // and the 17th is cut off. The goal leaves one to spare.
        table.Value("list of 1,000 rows: rows that exist (17 are seen)", longList.Cells.Count(), "rows", 18);
        // Both lists are longer than what is seen of them, so they show equally many rows; a
        // higher ratio would mean that unseen rows cost time.
        table.Compare("scrolling it by half a row, against a list of 25", () => Scroll(longLoop, longList), () => Scroll(shortLoop, shortList), 1.25);
        table.Allocates("scrolling it by half a row", () => Scroll(longLoop, longList));
    }

    private static void MeasureInventory(BenchTable table, Atlas atlas)
    {
        GameLoop loop = Begin(atlas);
        using var services = new SceneContexts(loop.Scenes);
        GameStart.Begin(loop);
        DeveloperScreens.Open(loop, "wardrobe-full");
        Frames(loop, 10);
        // The canvases that the game has put up so far are switched off, to keep them out of the
        // figures for the inventory.
        loop.Scenes.All<Canvas>().ForEach(lobby => lobby.Active = false);
        Canvas canvas = loop.Scenes.Active!.Attach(new Canvas(loop.Ui));
        Open(loop, canvas);
        // The list is made by the InventoryView, so this search has to come after Open.
        ScrollList<MergeableItemView> list = loop.Scenes.First<ScrollList<MergeableItemView>>()!;
        table.Allocates("inventory of 2,000 items: a still frame", () => Frames(loop, 1));
        table.Timed("inventory of 2,000 items: a frame while it is scrolled", () => Scroll(loop, list), 1);

        // As after each night: something has come, and what can be merged isn't known yet.
        var materials = services.Newest!.Resolve<IMaterialsHolder>();
        table.Timed("inventory of 2,000 items: opening it", OpenAfterChange, 16);

        void OpenAfterChange()
        {
            // Each call adds one more material, warm-up included, so no two openings meet the same
            // inventory. The time covers the adding, the first frame and the destroying of the
            // panel.
            materials.Add(EquipmentType.Weapon, EquipmentGrade.Excellent, 1);
            Open(loop, canvas).Destroy();
        }
    }

    private static Panel Open(GameLoop loop, Canvas canvas)
    {
        // The frame is part of opening: whoever times this also pays for the first step and paint
        // of the panel. The caller decides whether to destroy it.
        Panel panel = canvas.Attach(new Panel { Width = 1080, Height = 1000, Logic = [new InventoryView()] });
        Frames(loop, 1);
        return panel;
    }

    private static void MeasureStillScreen(BenchTable table, Atlas atlas)
    {
        (GameLoop loop, Canvas canvas, _) = ShowControls(atlas);
        // Show has played ten frames already, so the first layouts are in this number and the
        // difference counts just those of the 600 still frames.
        long before = canvas.LayoutRounds;
        Frames(loop, 600);
        table.Value("still screen: layouts in 600 frames", canvas.LayoutRounds - before, "", 0);
        table.Allocates("still screen: a frame", () => Frames(loop, 1));
        table.Timed("still screen: a frame", () => Frames(loop, 1), 0.1);
    }

    private static void MeasureMotion(BenchTable table, Atlas atlas)
    {
        (GameLoop loop, _, Element[] controls) = ShowControls(atlas);
        // Five controls for each of four motions make 20 tweens on the controls 0 to 19, and no
        // control gets two.
        for (int i = 0; i < 5; i++)
        {
            controls[i].MoveTo(new Vector2(0, 20)).Yoyo();
            controls[i + 5].ScaleTo(1.1f).Yoyo();
            controls[i + 10].FadeTo(0.5f).Yoyo();
            controls[i + 15].TurnTo(10).Yoyo();
        }

        table.Allocates("300 controls, 20 tweens: a frame", () => Frames(loop, 1));
        table.Timed("300 controls, 20 tweens: a frame", () => Frames(loop, 1), 2);
    }

    private static (GameLoop Loop, ScrollList<ListRow> List) ShowList(Atlas atlas, int rows)
    {
        // The first function makes a row, the second fits a row to an index: 0, 2 and 4 are
        // chosen, 1 and 3 aren't.
        var list = new ScrollList<ListRow>(
            () => new ListRow { Content = [new Label("Unravel 300 Frays", TextRoles.Name)] },
            (row, index) => row.IsChosen = index % 2 == 0)
        {
            Width = 1000,
            Height = 1800,
            Count = rows,
            CellLength = 100,
            Spacing = 10,
        };
        return (Show(atlas, list).Loop, list);
    }

    private static (GameLoop Loop, Canvas Canvas, Element[] Controls) ShowControls(Atlas atlas)
    {
        // A hundred of each kind take turns: 0 is a button, 1 a meter at 1 / 300, 2 a cell, 3 a
        // button again. The cast gives the branches a common type.
        Element[] controls = [.. Enumerable.Range(0, 300).Select(i => i % 3 == 0
            ? new ActionButton($"Button {i}") { Width = Length.Fill }
            : i % 3 == 1 ? new Meter(Palette.Gold, $"{i} / 300") { Value = i / 300f } : (Element)new Cell("Ui/gold", i % 6, $"x{i}"))];
        (GameLoop loop, Canvas canvas) = Show(atlas, new Grid(15, 4) { Width = Length.Fill, Height = Length.Fill, Stretches = true, Content = controls });
        return (loop, canvas, controls);
    }

    private static (GameLoop Loop, Canvas Canvas) Show(Atlas atlas, Element element)
    {
        GameLoop loop = Begin(atlas);
        Canvas canvas = null!;
        // The canvas is born inside the scene's function, so the variable holds null until the
        // scene has been loaded.
        loop.Scenes.Register("Bench", scene => canvas = scene.Attach(new Canvas(loop.Ui) { Content = [element] }));
        loop.Scenes.Load("Bench");
        // Ten frames let the first layouts and pictures pass before a caller starts to measure.
        Frames(loop, 10);
        return (loop, canvas);
    }

    private static GameLoop Begin(Atlas atlas)
    {
        // Pictures and glyphs are new for each loop but share the caller's atlas, which must
        // outlive the loop.
        var pictures = new SvgPictures(new ResourceFiles(ResourceFiles.FindFolder()).FolderOf("Art"), loud: true, atlas);
        return new GameLoop(new Platform(new Screen(), new NoTextures(), pictures, new SkiaGlyphs(atlas), new SilentSound()));
    }

    private static void Scroll(GameLoop loop, ScrollView list)
    {
        // 55 is half of the 110 that a row of ShowList takes. The remainder sends the list back
        // towards its start, so it can be scrolled any number of times; End must not be zero.
        list.Position = (list.Position + 55) % list.End;
        Frames(loop, 1);
    }

    private static void Frames(GameLoop loop, int count)
    {
        for (int i = 0; i < count; i++)
        {
            loop.Step();
            loop.Paint();
        }
    }

    /// <summary>Takes the work of the graphics card without doing it.</summary>
    private sealed class NoTextures : ITextures, IRenderer
    {
        /// <summary>
        /// A page knows its size and holds no pixels; Update drops those it is given.
        /// </summary>
        public TexturePage Create(int width, int height) => new Page(width, height);

        public void Update(TexturePage page, int copy, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
        {
        }

        public void Delete(TexturePage page)
        {
        }

        public void Draw(DrawList list, Color background)
        {
        }

        private sealed class Page(int width, int height) : TexturePage(width, height);
    }
}
