namespace Brightloom.Vantra.App;

/// <summary>
/// Tells the player that the game can't start, and lets them leave. It uses no service, as none may be there: it
/// says everything in both languages.
/// </summary>
internal static class FailedStartScene
{
    public const string Name = "Failed Start";

    /// <param name="details">For whoever is asked for help.</param>
    public static void ShowBroken(GameLoop loop, string details) => Show(
        loop,
        "A part of the game is broken, so it can't start. Your progress is safe. Installing the game again usually helps.\n\n"
            + "Ein Teil des Spiels ist kaputt, darum startet es nicht. Dein Fortschritt ist sicher. Meist hilft es, das Spiel neu zu installieren.",
        details);

    public static void ShowInUse(GameLoop loop) =>
        Show(loop, "Vantra is already open in another window.\n\nVantra ist schon in einem anderen Fenster offen.", details: "");

    private static void Show(GameLoop loop, string reason, string details)
    {
        loop.Scenes.Register(Name, scene => Build(scene, loop, reason, details));
        loop.Scenes.Load(Name);
    }

    private static void Build(Scene scene, GameLoop loop, string reason, string details) => scene.Attach(new Canvas(loop.Ui)).Attach(new Element
    {
        Width = Length.Fill,
        Height = Length.Fill,
        Content =
        [
            new Backdrop(),
            new Panel(40)
            {
                Width = 920,
                Padding = new Edges(64, 72, 64, 64),
                Content =
                [
                    new Label(reason, TextRoles.Name) { Width = Length.Fill, Wraps = true },
                    new Label(details, TextRoles.Body) { Width = Length.Fill, Wraps = true, HasTags = false, Active = details != "" },
                    new ActionButton("Quit · Beenden", loop.App.Close) { Width = Length.Fill, Tone = ButtonTone.Call },
                ],
            },
        ],
    });
}
