using System.Diagnostics;
using System.Text;

namespace Brightloom.Engine.Entities.Systems;

/// <summary>
/// Systems that run one after another, in the order in which they were added. Each group is a class of its own:
/// <c>sealed class Weapons(World world) : SystemGroup(world);</c>
/// </summary>
public abstract class SystemGroup(World world) : EntitySystem(world)
{
    private readonly List<EntitySystem> members = [];

    /// <summary>Puts the system of this type at the end of the group, created if need be.</summary>
    public T Add<T>()
        where T : EntitySystem
    {
        T system = World.Systems.Get<T>();
        if (system.Group is not null)
        {
            throw new InvalidOperationException($"{system.GetType().Name} already runs in {system.Group.GetType().Name}; a system has one place in the frame.");
        }

        system.Group = this;
        members.Add(system);
        return system;
    }

    /// <summary>The group and what is in it, a line each, in the order of the frame.</summary>
    public override string ToString()
    {
        var text = new StringBuilder();
        Write(text, 0);
        return text.ToString();
    }

    protected override void OnUpdate()
    {
        Action<EntitySystem, TimeSpan>? measured = World.Systems.Measured;
        foreach (EntitySystem member in members)
        {
            long start = measured is null ? 0 : Stopwatch.GetTimestamp();
            member.Update();
            measured?.Invoke(member, Stopwatch.GetElapsedTime(start));
        }
    }

    private void Write(StringBuilder text, int depth)
    {
        text.Append(' ', depth * 2).Append(GetType().Name).AppendLine(Enabled ? string.Empty : " (off)");
        foreach (EntitySystem member in members)
        {
            if (member is SystemGroup group)
            {
                group.Write(text, depth + 1);
            }
            else
            {
                text.Append(' ', (depth + 1) * 2).Append(member).AppendLine(member.Enabled ? string.Empty : " (off)");
            }
        }
    }
}
