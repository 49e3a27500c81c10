namespace Brightloom.Vantra.Meta.Progression.BattleStart;

/// <summary>Can't be seen, and keeps the player from everything while the scene changes or something is shown to them.</summary>
public sealed class BlockInteractionWindow : Window
{
    protected override WindowBackground Background => WindowBackground.Clear;

    protected override Element Build() => new();
}
