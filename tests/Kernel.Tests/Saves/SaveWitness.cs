/*
 * Collects in Told, in the order of arrival, the text keys of notices and the word "newer" for a
 * save from a newer build.
 */
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves;

namespace Keystave.Tests.Saves;

/// <summary>Writes down what the player is told.</summary>
public sealed class SaveWitness : ISaveNoticeListener, ISaveCameFromNewerVersionProcessor
{
    public List<string> Told { get; } = [];

    public void OnNotice(SaveNotice notice) => Told.Add(notice.TextKey);

    public void OnSaveCameFromNewerBuild() => Told.Add("newer");
}

public sealed class SaveWitnessInstaller : ModuleInstaller
{
    /// <summary>
    /// One instance serves both interfaces, so a test resolves the very one that was told.
    /// </summary>
    public override void Install(IServicesRegistry services) =>
        services.Add<ISaveNoticeListener, ISaveCameFromNewerVersionProcessor, SaveWitness>().ImplementedBy<SaveWitness>().AsSingleton();
}
