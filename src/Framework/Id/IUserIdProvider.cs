namespace Brightloom.Framework.Id;

/// <summary>Tells one installation of the game from all others.</summary>
public interface IUserIdProvider
{
    /// <summary>22 letters, digits, "+" or "/", the same in every run. There when the save is loaded.</summary>
    string GetUserId();
}
