namespace Brightloom.Engine.Entities;

/// <summary>One recorded change. It must put up with entities that have ended since it was recorded.</summary>
internal interface ICommand
{
    void Play(World world);
}
