using System.Globalization;
using Brightloom.Framework.Localization;
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>Tells how players know the boss that is fought: by his own name, or by the one that he goes by in this night.</summary>
public sealed class BossNameProvider(BossInfoProvider bosses, IBossNameConfig config, IStageSelector stages)
{
    public string GetBossName()
    {
        string boss = bosses.BossName;
        string here = $"{boss}.{stages.Stage?.Id.ToTableName()}";
        string name = config.Names.GetValueOrDefault(here) ?? config.Names.GetValueOrDefault(boss) ?? boss;
        return Localize.Has(name) ? Localize.Key(name) : MakeReadable(name);
    }

    /// <summary>"boss_big_kite" is Big Kite until somebody gives him a name.</summary>
    private static string MakeReadable(string name) =>
        CultureInfo.InvariantCulture.TextInfo.ToTitleCase(name.Replace("boss_", "", StringComparison.Ordinal).Replace('_', ' '));
}

[Config("bosses_names", typeof(BossNameConfig))]
public interface IBossNameConfig
{
    /// <summary>The names, or their keys among the texts, of "boss_kite" in all nights and of "boss_kite.snow" in one.</summary>
    IReadOnlyDictionary<string, string> Names { get; }
}

/// <inheritdoc cref="IBossNameConfig"/>
public sealed class BossNameConfig : ConfigFile, IBossNameConfig
{
    public Dictionary<string, string> Names { get; set; } = [];

    IReadOnlyDictionary<string, string> IBossNameConfig.Names => Names;
}
