/*
 * Lifts a document from format 1 to 2 by moving the Satchel record to Bag, the name under which it
 * is now sought.
 */
using Keystave.Modules;
using Keystave.Saves.Format;
using Newtonsoft.Json.Linq;

namespace Keystave.Tests.Saves;

/// <summary>In format 1 the bag had another name.</summary>
[Install]
public sealed class SatchelConverter : IncrementalSaveFormatConverter
{
    public override int OriginalVersion => 1;

    public override void Process(JObject document)
    {
        document["Bag"] = document["Satchel"];
        document.Remove("Satchel");
    }
}
