/*
 * Takes the components of a scene through their states and runs them step by step. Enter and Wake
 * inject, create and enable; enabling puts a component in the lists that Update, LateUpdate and
 * Paint walk and queues it for its start, which the next Update gives. Disabling leaves those
 * lists as they are, and Bury only queues an object. ClearDestroyed does the removing for both, so
 * it belongs after the walks of a step, not inside one. The state and flags on each component
 * record what it has been through, so that meeting it twice repeats no creation, enabling or
 * start.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;

namespace Brightloom.Engine.Scenes;

/// <summary>
/// Calls the stations of every component's life in the fixed order, depth first. A component that throws is named in the
/// log; the others go on.
/// </summary>
internal sealed class ObjectLife
{
    private readonly List<Component> starting = [];
    private readonly List<Component> updated = [];
    private readonly List<Component> lateUpdated = [];
    private readonly List<Component> painted = [];
    private readonly List<SceneObject> destroyed = [];
    private readonly OnceLog log = new();
    /// <summary>
    /// Set by DisableAll, so that the lists are searched only when there may be something to take
    /// out.
    /// </summary>
    private bool someLeft;

    public Action<Component>? Inject { get; set; }

    /// <summary>An object, with all below it, becomes part of a loaded scene.</summary>
    public void Enter(SceneObject newcomer, Scene scene)
    {
        // The whole tree knows its scene before the first injection, and all of it is injected
        // before the first OnCreated. If the newcomer is inactive, its components stay Injected
        // until SetActive reaches them.
        SetScene(newcomer, scene);
        InjectAll(newcomer);
        SetActive(newcomer, newcomer.IsActive);
    }

    /// <summary>A component was added to an object that already lives.</summary>
    public void Wake(Component component)
    {
        InjectOne(component);
        if (component.Object.IsActive)
        {
            Create(component);
            Enable(component);
        }
    }

    public void SetActive(SceneObject changed, bool active)
    {
        if (active)
        {
            // Two passes, so that an OnEnabled can count on the creation of what is below it: a
            // parent P with a child C gives P created, C created, P enabled, C enabled.
            ForEachActive(changed, static (life, component) => life.Create(component));
            ForEachActive(changed, static (life, component) => life.Enable(component));
        }
        else
        {
            DisableAll(changed);
        }
    }

    public void Bury(SceneObject dead) => destroyed.Add(dead);

    public void Update(FrameClock clock)
    {
        // Components that start others have them started in the same step.
        for (int i = 0; i < starting.Count; i++)
        {
            Component component = starting[i];
            // Cleared even if the component is skipped below: one that is inactive now loses its
            // place here, and its next enabling queues it again because it is still Created.
            component.IsAwaitingStart = false;
            if (component is { IsActive: true, Exists: true })
            {
                // Set before the call, so a component whose OnStart throws counts as started and
                // is updated all the same.
                component.State = LifeState.Started;
                Call(component, static component => component.OnStart(), "start");
            }
        }

        starting.Clear();
        CallStarted(updated, clock, static (component, clock) => ((IUpdated)component).Update(clock), "update");
    }

    public void LateUpdate(FrameClock clock) =>
        CallStarted(lateUpdated, clock, static (component, clock) => ((ILateUpdated)component).LateUpdate(clock), "late update");

    public void ClearDestroyed()
    {
        // By index, because a farewell may bury further objects; they are cleared in this same
        // run.
        for (int i = 0; i < destroyed.Count; i++)
        {
            SceneObject dead = destroyed[i];
            DisableAll(dead);
            DestroyAll(dead);
            try
            {
                dead.Leave();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Clearing {dead}");
            }
        }

        destroyed.Clear();
        if (someLeft)
        {
            someLeft = false;
            updated.RemoveAll(Unlist);
            lateUpdated.RemoveAll(Unlist);
            painted.RemoveAll(Unlist);
        }
    }

    /// <summary>Paints all that is visible, lower layers first, in one layer in the order of becoming active.</summary>
    public void Paint(DrawList list)
    {
        // Nothing painted may become active during this loop: the insertion into the list would
        // end the foreach with an exception that the catch below doesn't see.
        foreach (Component component in painted)
        {
            if (component is { IsActive: true, State: LifeState.Started })
            {
                try
                {
                    ((IPainted)component).Paint(list);
                }
                catch (Exception exception)
                {
                    Report(exception, component, "painting");
                }
            }
        }
    }

    /// <summary>
    /// Asked once for each list a component is in. The answer rests on IsActive alone, since
    /// IsListed is already false when the second list asks.
    /// </summary>
    private static bool Unlist(Component component)
    {
        if (!component.IsActive)
        {
            component.IsListed = false;
        }

        return !component.IsActive;
    }

    private static void SetScene(SceneObject newcomer, Scene scene)
    {
        newcomer.Scene = scene;
        foreach (SceneObject child in newcomer.Children)
        {
            SetScene(child, scene);
        }
    }

    /// <summary>
    /// An object that is switched off hides its whole branch, even children that are active
    /// themselves.
    /// </summary>
    private void ForEachActive(SceneObject at, Action<ObjectLife, Component> visit)
    {
        if (!at.Active || !at.Exists)
        {
            return;
        }

        // By index: a component may add others to its object or children below it.
        for (int i = 0; i < at.Components.Count; i++)
        {
            visit(this, at.Components[i]);
        }

        for (int i = 0; i < at.Children.Count; i++)
        {
            ForEachActive(at.Children[i], visit);
        }
    }

    private void CallStarted(List<Component> components, FrameClock clock, Action<Component, FrameClock> call, string what)
    {
        // Those that come on the way have their first turn in the next step.
        int count = components.Count;
        for (int i = 0; i < count; i++)
        {
            Component component = components[i];
            if (component is { IsActive: true, State: LifeState.Started, Exists: true })
            {
                try
                {
                    call(component, clock);
                }
                catch (Exception exception)
                {
                    Report(exception, component, what);
                }
            }
        }
    }

    private void Call(Component component, Action<Component> call, string what)
    {
        try
        {
            call(component);
        }
        catch (Exception exception)
        {
            Report(exception, component, what);
        }
    }

    private void Report(Exception exception, Component component, string what) =>
        log.Exception(exception, $"The {what} of {component.GetType().Name} on {component.Object}");

    private void InjectAll(SceneObject newcomer)
    {
        for (int i = 0; i < newcomer.Components.Count; i++)
        {
            InjectOne(newcomer.Components[i]);
        }

        for (int i = 0; i < newcomer.Children.Count; i++)
        {
            InjectAll(newcomer.Children[i]);
        }
    }

    private void InjectOne(Component component)
    {
        // After a failed injection the state is still Built, which keeps Create and Enable away
        // from the component.
        if (component.State != LifeState.Built)
        {
            return;
        }

        try
        {
            if (!component.HasServices)
            {
                Inject?.Invoke(component);
            }

            component.State = LifeState.Injected;
        }
        catch (Exception exception)
        {
            // Without its services it stays off; the others may do without it.
            Report(exception, component, "injection");
        }
    }

    private void Create(Component component)
    {
        if (component.State == LifeState.Injected)
        {
            component.State = LifeState.Created;
            Call(component, static component => component.OnCreated(), "creation");
        }
    }

    private void Enable(Component component)
    {
        // The object is asked again because an OnCreated or OnEnabled earlier in the pass may have
        // deactivated it.
        if (component.IsActive || component.State < LifeState.Created || !component.Object.IsActive)
        {
            return;
        }

        component.IsActive = true;
        // One that was disabled and comes back before ClearDestroyed is still in the lists: it
        // keeps its old place and isn't added twice.
        if (!component.IsListed)
        {
            component.IsListed = true;
            List(component);
        }

        Call(component, static component => component.OnEnabled(), "enabling");
        // A component that was started before gets no second start, and one that is switched off
        // and on while it waits is queued once.
        if (component is { State: LifeState.Created, IsAwaitingStart: false })
        {
            component.IsAwaitingStart = true;
            starting.Add(component);
        }
    }

    private void List(Component component)
    {
        if (component is IUpdated)
        {
            updated.Add(component);
        }

        if (component is ILateUpdated)
        {
            lateUpdated.Add(component);
        }

        if (component is IPainted newcomer)
        {
            // Goes back from the end past higher layers only, so equals stay in order of arrival:
            // with layers 0, 0, 100 a new 0 goes to index 2. A layer that changes later doesn't
            // move a component that is listed.
            int place = painted.Count;
            while (place > 0 && ((IPainted)painted[place - 1]).Layer > newcomer.Layer)
            {
                place--;
            }

            painted.Insert(place, component);
        }
    }

    private void DisableAll(SceneObject changed)
    {
        for (int i = 0; i < changed.Components.Count; i++)
        {
            Component component = changed.Components[i];
            if (component.IsActive)
            {
                // Set before OnDisabled, so that a callback which deactivates the same object
                // again doesn't cause a second call.
                component.IsActive = false;
                someLeft = true;
                Call(component, static component => component.OnDisabled(), "disabling");
            }
        }

        for (int i = 0; i < changed.Children.Count; i++)
        {
            DisableAll(changed.Children[i]);
        }
    }

    private void DestroyAll(SceneObject dead)
    {
        for (int i = 0; i < dead.Components.Count; i++)
        {
            Component component = dead.Components[i];
            // Read before the state is overwritten. Whoever never had OnCreated, being Built or
            // Injected, gets no OnDestroyed either.
            bool wasCreated = component.State >= LifeState.Created;
            component.State = LifeState.Destroyed;
            if (wasCreated)
            {
                Call(component, static component => component.OnDestroyed(), "farewell");
            }
        }

        for (int i = 0; i < dead.Children.Count; i++)
        {
            DestroyAll(dead.Children[i]);
        }
    }
}
