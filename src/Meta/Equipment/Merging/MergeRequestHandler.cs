using Brightloom.Vantra.Meta.Equipment.Server;

namespace Brightloom.Vantra.Meta.Equipment.Merging;

public sealed record MergeEquipmentRequest(IEquipmentItem PrimaryItem, IReadOnlyList<IMergeableItem> AdditionalItems)
    : IServerRequest<MergeEquipmentResponse>;

public sealed record MergeEquipmentResponse(string NewEquipmentId);

/// <summary>Says what comes of a merge. Whether the player has the parts is for the merger to know.</summary>
[Install]
internal sealed class MergeRequestHandler(IMergeRequirementsProvider recipes) : LocalRequestHandler<MergeEquipmentRequest, MergeEquipmentResponse>
{
    protected override MergeEquipmentResponse Process(MergeEquipmentRequest request) =>
        new((recipes.GetRequirementsFor(request.PrimaryItem) ?? throw new KeystaveException($"Nothing better than {request.PrimaryItem} exists.")).GoalItem.Id);
}
