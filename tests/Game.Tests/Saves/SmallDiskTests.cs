/*
 * Plays an hour on a disk of 3 MB and checks that each minute's save comes to an end. The atlas
 * for pictures and glyphs uses the cache of the same folder, so it shares the room with the saves.
 * The game is disposed before the atlas that it draws with, and the folder is deleted last.
 */
using Brightloom.Desktop.Pictures;
using Brightloom.Desktop.Tests.Pictures;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tests.Resources;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Saves;

public class SmallDiskTests
{
    [Fact]
    public void With_3_MB_of_room_an_hour_of_play_is_saved()
    {
        UserFolder folder = SmallDisk.Folder(3 << 20, out _);
        using (var atlas = new Atlas(new FakeTextures(), folder.Cache))
        {
            using var game = new TestGame(Platform.Headless() with
            {
                Folder = folder,
                Pictures = new SvgPictures(new ResourceFiles(ResourceFiles.FindFolder()).FolderOf("Art"), loud: false, atlas),
                Glyphs = new SkiaGlyphs(atlas),
            });
            game.WaitForLobby();
            game.Win();
            for (int minute = 1; minute <= 60; minute++)
            {
                game.Play(60);
                // A new coin each minute gives every round a change to save.
                game.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(1), ResourceOrigin.Free);
                Task saved = game.Resolve<ISaveScheduler>().WhenSaved(SaveSettingsSection.DefaultGroup);
                // Waits up to 30 seconds of real time and steps the game at each look, so that it
                // runs on while the disk works.
                Assert.True(SpinWait.SpinUntil(() => IsOver(saved, game), 30_000));
            }
        }

        folder.Delete();
    }

    /// <summary>The disk takes its time, which goes by while the game does.</summary>
    private static bool IsOver(Task task, TestGame game)
    {
        game.Loop.Step();
        return task.IsCompleted;
    }
}
