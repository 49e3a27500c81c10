namespace Brightloom.Framework.Triggers;

/// <summary>An occasion in the game's flow, such as the player entering the lobby.</summary>
public interface ITrigger
{
    /// <summary>What the configurations call it.</summary>
    string Id { get; }
}
