/*
 * Starts the game on a headless loop, runs its commands for loading configurations and expects no
 * complaint in the log. Then it goes through the Configs folder and matches each file with a key
 * declared by a ConfigAttribute.
 */
using Brightloom.Engine.Frame;
using Brightloom.Vantra.App;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Modules;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.Content;

public class ShippedConfigsTests
{
    private readonly GameLoop loop = new(Platform.Headless());

    [Fact]
    public void Every_file_belongs_to_a_configuration_and_can_be_read_to_its_last_row()
    {
        using var services = new SceneContexts(loop.Scenes);
        // Stands before Begin, so that complaints from the start itself are heard too.
        using var log = new LogLines();
        GameStart.Begin(loop);
        bool isDone = false;
        ((IExecutor)services.Newest!.Resolve(typeof(IExecutor)))
            .Execute<ApplyLocalOnlyConfigsCommand>()
            .AndThen<StartFetchingConfigsCommand>()
            .AndThen<ApplyFetchedConfigsCommand>()
            .AndThen(() => isDone = true);

        // They name the file, the line and the column.
        Assert.True(log.Complaints.Count == 0, string.Join('\n', log.Complaints));
        // A chain that stopped halfway without a word would pass the check above, but it wouldn't
        // reach the step that sets this.
        Assert.True(isDone);
        string[] declared = [.. Types.AnnotatedWith<ConfigAttribute>().Select(config => config.Attribute.Key)];
        foreach (string file in loop.Platform.Resources.In("Configs"))
        {
            string key = Path.GetFileNameWithoutExtension(file);
            // A key with a star at its end claims files by their beginning: ep_* would take
            // ep_3.csv. Other keys must equal the file's name without its extension.
            Assert.Contains(declared, name => name.EndsWith('*') ? key.StartsWith(name[..^1]) : key == name);
            if (file.EndsWith(".csv", StringComparison.Ordinal))
            {
                // The rows aren't needed. Read itself asserts that they are as many as the lines
                // with text and that one follows the header.
                Table.Read(file, loop.Platform.Resources.ReadText(file));
            }
        }
    }
}
