/*
 * Checks that resources are found by their exact path, and that the player's folder keeps its
 * files inside, belongs to one run and replaces files cleanly. The test framework makes a new
 * instance for each test, so each has a temporary folder of its own, which Dispose deletes.
 */
using Brightloom.Engine.Resources;

namespace Brightloom.Engine.Tests.Resources;

public sealed class FilesTests : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();

    public void Dispose() => folder.Delete();

    [Fact]
    public void Resources_are_found_by_their_exact_path_only()
    {
        // Each file contains its own path, so the text read tells which file was found. ConfigsOld
        // would slip in if folders were compared by their first letters alone.
        foreach (string path in new[] { "secret.txt", "resources/Configs/waves.csv", "resources/Configs/Episodes/one.csv", "resources/ConfigsOld/waves.csv" })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(folder.PathOf(path))!);
            File.WriteAllText(folder.PathOf(path), path);
        }

        var resources = new ResourceFiles(folder.PathOf("resources"));

        Assert.Equal(["Configs/Episodes/one.csv", "Configs/waves.csv"], resources.In("Configs"));
        Assert.Equal("resources/Configs/waves.csv", resources.ReadText("Configs/waves.csv"));
        Assert.Contains("Configs/waves.csv", Assert.Throws<FileNotFoundException>(() => resources.ReadText("configs/Waves.csv")).Message);
        Assert.Throws<FileNotFoundException>(() => resources.ReadText("../secret.txt"));
        Assert.False(resources.Has("Configs/../Configs/waves.csv"));
    }

    /// <summary>
    /// FOLDER becomes the real folder's name, which gives a neighbour whose path begins with the
    /// same letters.
    /// </summary>
    [Theory]
    [InlineData("save.main.dat", true)]
    [InlineData("logs/today.txt", true)]
    [InlineData("logs/../../other/file", false)]
    [InlineData("../FOLDER-of-another/file", false)]
    [InlineData("/etc/hosts", false)]
    [InlineData("", false)]
    public void A_name_never_leads_out_of_the_players_folder(string name, bool allowed) =>
        Assert.Equal(allowed, Record.Exception(() => folder.PathOf(name.Replace("FOLDER", Path.GetFileName(folder.Path)))) is not ArgumentException);

    [Fact]
    public void Two_runs_of_the_game_never_share_a_folder()
    {
        Assert.True(folder.TryClaim());
        // The first claim is still held, so a second object for the same path acts as another run.
        Assert.False(new UserFolder(folder.Path).TryClaim());
    }

    [Fact]
    public void A_replaced_file_can_leave_its_old_content_as_a_backup()
    {
        for (byte version = 1; version <= 3; version++)
        {
            folder.Write("save", [version], "backup");
        }

        Assert.Equal((3, 2), (File.ReadAllBytes(folder.PathOf("save"))[0], File.ReadAllBytes(folder.PathOf("backup"))[0]));
        // Two files, so writing has left no temporary one behind.
        Assert.Equal(2, Directory.GetFiles(folder.Path).Length);
    }
}
