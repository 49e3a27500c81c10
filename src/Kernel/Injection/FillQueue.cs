using System.Reflection;
using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>What was constructed and waits for its members, shared by all containers of the application.</summary>
internal sealed class FillQueue
{
    private readonly List<Binding> underConstruction = [];
    private readonly Queue<Filling> fillings = [];
    private readonly Queue<(Container Container, object Target, MethodInfo Method)> calls = [];
    private int constructors;

    public void Enter(Binding? binding)
    {
        if (binding is { IsUnderConstruction: true })
        {
            IEnumerable<Binding> circle = underConstruction.SkipWhile(other => other != binding).Append(binding);
            throw new ConstructorCircleException(
                $"These constructors wait for each other: {string.Join(" → ", circle)}. Make one of the services an injected member.");
        }

        constructors++;
        if (binding is not null)
        {
            binding.IsUnderConstruction = true;
            underConstruction.Add(binding);
        }
    }

    public void Leave(Binding? binding)
    {
        constructors--;
        if (binding is not null)
        {
            binding.IsUnderConstruction = false;
            underConstruction.RemoveAt(underConstruction.Count - 1);
        }
    }

    public void Add(Container container, object target, Binding? binding)
    {
        InjectionPlan plan = InjectionPlan.For(target.GetType());
        if (plan.Members.Length > 0 || plan.Methods.Length > 0)
        {
            fillings.Enqueue(new Filling(container, target, binding, plan.Members, plan.Methods));
        }
    }

    /// <summary>
    /// Fills and calls all that waits. A constructor that creates objects of its own gets them filled as far as that
    /// is possible before it has ended; methods wait until no constructor is running.
    /// </summary>
    public void Run()
    {
        FillAll();
        while (constructors == 0 && calls.TryDequeue(out (Container Container, object Target, MethodInfo Method) next))
        {
            object[] arguments = next.Container.GetAll(InjectionPlan.NeedsOf(next.Method));
            FillAll();
            next.Method.Invoke(next.Target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
            FillAll();
        }
    }

    private void FillAll()
    {
        List<Filling>? blocked = null;
        while (fillings.TryDequeue(out Filling next))
        {
            try
            {
                Need[] rest = Fill(next);
                if (rest.Length > 0)
                {
                    (blocked ??= []).Add(next with { Members = rest, Methods = [] });
                }
            }
            catch
            {
                // Half a service must not be handed to the next one who asks.
                next.Binding?.Forget();
                blocked?.ForEach(fillings.Enqueue);
                throw;
            }

            foreach (MethodInfo method in next.Methods)
            {
                calls.Enqueue((next.Container, next.Target, method));
            }
        }

        blocked?.ForEach(fillings.Enqueue);
    }

    /// <summary>Gives back the members whose services can't be had yet.</summary>
    private Need[] Fill(Filling filling)
    {
        List<Need>? rest = null;
        foreach (Need member in filling.Members)
        {
            if (constructors > 0 && filling.Container.IsBlocked(member))
            {
                (rest ??= []).Add(member);
            }
            else
            {
                member.Fill(filling.Target, filling.Container.Get(member));
            }
        }

        return rest?.ToArray() ?? [];
    }

    private readonly record struct Filling(Container Container, object Target, Binding? Binding, Need[] Members, MethodInfo[] Methods);
}

/// <summary>Constructors wait for each other, so none of them can begin. Circles through injected members are fine.</summary>
public sealed class ConstructorCircleException(string message) : KeystaveException(message);
