namespace Brightloom.Engine.Entities;

/// <summary>A class component that the world hands on from the dead to the newborn, so that a battle allocates nothing.</summary>
internal interface IReusable
{
    void Reset();
}
