using Brightloom.Engine.Entities;

namespace Brightloom.Engine.Physics;

/// <summary>
/// A sensor and an entity it overlaps, with the number of the shape that was touched on either side. Reported in every
/// step while it lasts; by the time it is read, either may be gone.
/// </summary>
public readonly record struct Overlap(Entity Sensor, Entity Other, int SensorShape, int OtherShape);
