namespace Brightloom.Engine.Scenes;

/// <summary>The stations of a component's life, in order.</summary>
public enum LifeState
{
    /// <summary>Built, but not yet part of a loaded scene.</summary>
    Built,

    /// <summary>Has its services; still inactive.</summary>
    Injected,

    Created,

    /// <summary>Had its start; updated whenever it is active.</summary>
    Started,

    Destroyed,
}
