using System.Text;
using Brightloom.Engine.Resources;
using Keystave.Saves.Format;

namespace Brightloom.Vantra.Tests.Saves;

/// <summary>Writes the save of a player who was here before.</summary>
internal static class SaveFile
{
    public static string In(UserFolder folder) => folder.PathOf("save.main.dat");

    /// <summary>Gives the bytes of the file, too.</summary>
    public static byte[] Write(UserFolder folder, string json)
    {
        byte[] id = "json.gzip"u8.ToArray();
        byte[] file =
            [0xCA, 0xFE, 0xAB, 0xBA, .. BitConverter.GetBytes(id.Length), .. id, .. new GzipStage().ProcessOut(Encoding.UTF8.GetBytes(json))];
        File.WriteAllBytes(In(folder), file);
        return file;
    }
}
