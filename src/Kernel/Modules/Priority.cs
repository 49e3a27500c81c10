namespace Keystave.Modules;

/// <summary>Wherever the game orders by priority, higher ones come first and equal ones keep their order.</summary>
public enum Priority
{
    Highest = 1000,
    High = 100,
    Simple = 0,
    Low = -10,
    Lowest = -100,
}
