using Newtonsoft.Json.Linq;

namespace Keystave.Saves.Format;

/// <summary>
/// Brings a save document from one format version to the next. Mark the class with
/// <see cref="Modules.InstallAttribute"/>; there must be one for each supported version below the present one.
/// </summary>
public abstract class IncrementalSaveFormatConverter
{
    public abstract int OriginalVersion { get; }

    /// <summary>Changes the document in place.</summary>
    public abstract void Process(JObject document);
}
