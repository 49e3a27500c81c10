using Brightloom.Engine.Resources;
using Brightloom.Vantra.Battle.Content;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Keystave.Configuration;

namespace Brightloom.Vantra.App.Commands;

/// <summary>While developing, names every mistake in the tables of the episodes, so that their author needn't play to find it.</summary>
internal sealed class CheckEpisodesCommand(ResourceFiles resources, IMultiConfig<IStageCompoundConfig> episodes) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (!resources.AreSources)
        {
            return;
        }

        foreach ((string id, IStageCompoundConfig tables) in episodes.GetAllWithKeys())
        {
            foreach (string mistake in Spawnables.FindMistakes(tables))
            {
                Log.Error($"ep_{id}, {mistake}");
            }
        }
    }
}
