namespace Brightloom.Engine.Physics;

/// <summary>A sensor and what it overlaps, by their indexes in the <see cref="PhysicsSpace"/>, with the shape touched on either side.</summary>
public readonly record struct SensorTouch(int Sensor, int Other, int SensorShape, int OtherShape);
