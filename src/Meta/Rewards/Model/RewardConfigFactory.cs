/*
 * Turns the type, subtype and amount cells of a table into a reward config by calling a
 * constructor found through reflection. Building the factory maps the id of each kind to its
 * marked constructor, and a kind without a fitting one throws there. Create then only looks up the
 * id, ignoring case, and invokes what was found.
 */
using System.Globalization;
using System.Reflection;
using Brightloom.Engine;

namespace Brightloom.Vantra.Meta.Rewards.Model;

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
            // Assigning through the indexer overwrites: of two kinds whose ids differ only in
            // case, the later one wins.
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

        // A sign is allowed but no decimal point: "-5" gives -5, while "1.5", an empty cell and
        // null give 1.
        int number = int.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out int parsed) ? parsed : 1;
        // Without this flag, an exception from the config's constructor would arrive inside a
        // TargetInvocationException.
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
