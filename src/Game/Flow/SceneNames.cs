namespace Brightloom.Vantra.Flow;

/// <summary>The scenes of the game besides the levels, which are called as their stages are.</summary>
public static class SceneNames
{
    /// <summary>The first picture, while the services start.</summary>
    public const string Splash = "Splash";

    /// <summary>Holds the services and stays for good.</summary>
    public const string AppEnvironment = "App Environment";

    public const string Loader = "Loader";

    public const string Lobby = "Lobby";

    /// <summary>Where developers see a battle computed instead of played.</summary>
    public const string BattleEmulation = "BattleEmulation";

    /// <summary>Where developers start a single stage.</summary>
    public const string Starter = "Starter";
}
