using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>By which factors the enemies of a stage are changed from certain moments on, on top of what their waves say.</summary>
[Config("difficulty_mod", typeof(StageDifficultiesConfig))]
public interface IStageDifficultiesConfig
{
    /// <returns>In the order of the file; none for a stage that it leaves out.</returns>
    IReadOnlyList<DifficultyModifier> Get(string levelId);
}

/// <param name="ActivationTime">The second of the timeline from which on it holds, until the next one does.</param>
public readonly record struct DifficultyModifier(float ActivationTime, EnemyOverrides Overrides);

public sealed class StageDifficultiesConfig : TableConfigFile<StageDifficultiesConfig.Record>, IStageDifficultiesConfig
{
    public IReadOnlyList<DifficultyModifier> Get(string levelId)
    {
        List<Record> steps = Values.FindAll(row => row.Id == levelId);
        if (steps.Count == 0)
        {
            Log.Warning("Has no overrides per level " + levelId);
        }

        return steps.ConvertAll(row => new DifficultyModifier(
            row.ActivationTime, new EnemyOverrides(row.HpModifier, row.DefenceModifier, row.AttackModifier, row.SpeedModifier)));
    }

    public sealed class Record : ICsvRecord
    {
        /// <summary>Of the stage.</summary>
        public string Id { get; set; } = "";

        public float ActivationTime { get; set; }

        public float HpModifier { get; set; }

        public float DefenceModifier { get; set; }

        public float AttackModifier { get; set; }

        public float SpeedModifier { get; set; }
    }
}

/// <summary>How hard the stage is by now. It counts for enemies that appear from then on.</summary>
public sealed class StageDifficulty(IStageDifficultiesConfig config) : IGameStageTimeProcessor
{
    private DifficultyModifier[] steps = [];

    public EnemyOverrides Current { get; private set; } = EnemyOverrides.Default;

    public void Setup(string levelId)
    {
        steps = [.. config.Get(levelId).OrderBy(step => step.ActivationTime)];
        Process(0);
    }

    public void Process(float time)
    {
        Current = EnemyOverrides.Default;
        foreach (DifficultyModifier step in steps)
        {
            if (step.ActivationTime <= time)
            {
                Current = step.Overrides;
            }
        }
    }
}
