using Brightloom.Engine.Drawing;

namespace Brightloom.Desktop.Rendering;

/// <summary>A texture page on the graphics card.</summary>
internal sealed class GpuPage(uint id, int width, int height) : TexturePage(width, height)
{
    public uint Id { get; } = id;
}
