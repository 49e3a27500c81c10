namespace Brightloom.Desktop.Window;

/// <summary>The machine has no display, or no OpenGL 3.3 on it.</summary>
public sealed class NoDisplayException() : Exception("No window could be opened: this needs a display with OpenGL 3.3. Without one, try --headless.");
