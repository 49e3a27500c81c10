using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Rewards;

/// <summary>Begins the gifts for a newcomer's first days. There are none yet.</summary>
public sealed class TryToStartRookieLoginGiftsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
