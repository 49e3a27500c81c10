using System.Globalization;
using System.Reflection;
using Keystave.Json;

namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>
/// A reward as tables and saves write it. Each class carries a <see cref="RewardConfigAttribute"/>, has a constructor
/// without parameters for JSON and one marked with <see cref="CsvConfigConstructorAttribute"/>.
/// </summary>
public abstract class RewardConfig
{
    public abstract Reward CreateReward();
}

/// <summary>On a <see cref="RewardConfig"/>: the id under which tables and saves name this kind of reward.</summary>
public sealed class RewardConfigAttribute(string id) : IdAttribute(id);

/// <summary>
/// On the constructor of a <see cref="RewardConfig"/> that reads two cells of a table: (string subtype, int amount). What
/// the subtype means is the kind's business.
/// </summary>
[AttributeUsage(AttributeTargets.Constructor)]
public sealed class CsvConfigConstructorAttribute : Attribute;

/// <summary>Rewards in saves and configurations: {"type": "Currency", "currencyName": "gold", "amount": 100}.</summary>
public sealed class RewardConfigsConverter : AttributedObjectsConverter<RewardConfigAttribute, RewardConfig>;

/// <summary>Makes rewards from the cells of tables.</summary>
public interface IRewardConfigFactory
{
    /// <summary>Null, with a warning, for an unknown type. An amount that isn't a number counts as 1.</summary>
    RewardConfig? Create(string? type, string? subtype, string? amount);
}

/// <summary>Reads the reward lists of tables.</summary>
public static class RewardConfigFactoryExtensions
{
    /// <summary>Each three cells are type, subtype and amount. Unknown types and cells left over at the end are skipped.</summary>
    public static IEnumerable<RewardConfig> GetFromArgsList(this IRewardConfigFactory factory, IReadOnlyList<string> args)
    {
        for (int i = 0; i + 2 < args.Count; i += 3)
        {
            if (factory.Create(args[i], args[i + 1], args[i + 2]) is { } config)
            {
                yield return config;
            }
        }
    }
}

/// <inheritdoc cref="IRewardConfigFactory"/>
internal sealed class RewardConfigFactory : IRewardConfigFactory
{
    private readonly Dictionary<string, ConstructorInfo> constructors = new(StringComparer.OrdinalIgnoreCase);

    public RewardConfigFactory()
        : this(Types.AnnotatedWith<RewardConfigAttribute>().WithParent(typeof(RewardConfig)))
    {
    }

    internal RewardConfigFactory(IEnumerable<(RewardConfigAttribute Attribute, Type Type)> kinds)
    {
        foreach ((RewardConfigAttribute attribute, Type type) in kinds)
        {
            constructors[attribute.Id] = CsvConstructorOf(type);
        }
    }

    public RewardConfig? Create(string? type, string? subtype, string? amount)
    {
        if (!constructors.TryGetValue(type ?? "", out ConstructorInfo? constructor))
        {
            Log.Warning("can not create reward of type " + type);
            return null;
        }

        int number = int.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out int parsed) ? parsed : 1;
        return (RewardConfig)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [subtype, number], null);
    }

    private static ConstructorInfo CsvConstructorOf(Type type)
    {
        ConstructorInfo constructor =
            Array.Find(type.GetConstructors(), static candidate => candidate.IsDefined(typeof(CsvConfigConstructorAttribute)))
            ?? throw new KeystaveException(
                $"{type.Name} should have constructor (string, int) attributed with CsvConfigConstructorAttribute in order to support Csv configs");
        return constructor.GetParameters().Select(static parameter => parameter.ParameterType).SequenceEqual([typeof(string), typeof(int)])
            ? constructor
            : throw new KeystaveException(
                "Constructor annotated with CsvConfigConstructorAttribute shouldtake two parameters of type string and int");
    }
}

/// <summary>Binds what any reward needs, and lets configurations hold rewards.</summary>
[Install]
internal sealed class RewarderInstaller : ModuleInstaller<RewarderInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IRewardConfigFactory>().ImplementedBy<RewardConfigFactory>().AsSingleton();

    internal sealed class Launcher(IConfigsConfigurator configurations) : ModuleLauncher
    {
        public override void Launch() => configurations.RegisterConverter(new RewardConfigsConverter());
    }
}
