using Brightloom.Engine.Resources;
using Keystave.Saves;

namespace Brightloom.Framework.Id;

/// <summary>Tells one installation of the game from all others.</summary>
public interface IUserIdProvider
{
    /// <summary>22 letters, digits, "+" or "/", the same in every run. There when the save is loaded.</summary>
    string GetUserId();
}

/// <inheritdoc cref="IUserIdProvider"/>
[Saveable(typeof(IUserIdProvider))]
public sealed class UserIdProvider(Preferences preferences) : Saveable<UserIdSaveData>, IUserIdProvider
{
    private const int Length = 22;

    private string userId = "";

    public string GetUserId() => userId;

    protected override UserIdSaveData PrepareInitialSave()
    {
        string id;
        do
        {
            id = Convert.ToBase64String(Guid.NewGuid().ToByteArray())[..Length];
        }
        while (!char.IsAsciiLetterOrDigit(id[0]));
        return new UserIdSaveData { UserId = id };
    }

    protected override UserIdSaveData Serialize()
    {
        preferences.Set("UserId", userId);
        return new UserIdSaveData { UserId = userId };
    }

    protected override void Deserialize(UserIdSaveData save, DateTime lastSaveTime) => userId = save.UserId;
}

public sealed class UserIdSaveData : SaveComponent
{
    public override string Name => "UserId";

    public string UserId { get; set; } = "";
}
