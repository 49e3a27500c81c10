/*
 * Holds the player's id in the save, under the name "UserId".
 */
using Keystave.Saves;

namespace Brightloom.Framework.Id;

public sealed class UserIdSaveData : SaveComponent
{
    public override string Name => "UserId";

    public string UserId { get; set; } = "";
}
