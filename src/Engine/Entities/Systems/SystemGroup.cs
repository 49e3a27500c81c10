using System.Diagnostics;
using System.Text;

namespace Brightloom.Engine.Entities.Systems;

/// <summary>
/// Systems that run one after another, in the order in which they were added as far as their places allow. Each group
/// is a class of its own: <c>sealed class Weapons(World world) : SystemGroup(world);</c>
/// </summary>
public abstract class SystemGroup(World world) : EntitySystem(world)
{
    private readonly List<(EntitySystem System, Place Place)> members = [];
    private EntitySystem[]? order;

    /// <summary>The members in the order in which they run.</summary>
    public IReadOnlyList<EntitySystem> Members => order ??= SystemOrder.Sort(this, members);

    /// <summary>
    /// Puts the system of this type into the group, created if need be. One that is in it already only changes its place.
    /// </summary>
    public T Add<T>(Place? place = null)
        where T : EntitySystem
    {
        T system = World.Systems.Get<T>();
        Add(system, place);
        return system;
    }

    public void Add(EntitySystem system, Place? place = null)
    {
        if (system.Group != null && system.Group != this)
        {
            throw new InvalidOperationException($"{system} already runs in {system.Group.GetType().Name}; a system has one place in the frame.");
        }

        int known = members.FindIndex(member => member.System == system);
        if (known < 0)
        {
            members.Add((system, place ?? Place.Middle));
        }
        else
        {
            members[known] = (system, place ?? members[known].Place);
        }

        system.Group = this;
        order = null;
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
        // Members added by a system that runs now take part from the next frame on.
        IReadOnlyList<EntitySystem> current = Members;
        Action<EntitySystem, TimeSpan>? measured = World.Systems.Measured;
        for (int i = 0; i < current.Count; i++)
        {
            long start = measured is null ? 0 : Stopwatch.GetTimestamp();
            current[i].Update();
            measured?.Invoke(current[i], Stopwatch.GetElapsedTime(start));
        }
    }

    private void Write(StringBuilder text, int depth)
    {
        text.Append(' ', depth * 2).Append(GetType().Name).AppendLine(Enabled ? string.Empty : " (off)");
        foreach (EntitySystem member in Members)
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
