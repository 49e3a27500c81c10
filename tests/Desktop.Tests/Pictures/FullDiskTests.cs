using Brightloom.Desktop.Pictures;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tests.Resources;

namespace Brightloom.Desktop.Tests.Pictures;

public class FullDiskTests
{
    private const int Megabyte = 1 << 20;

    /// <summary>Pictures of a megabyte each are drawn all the time, and after each the game saves.</summary>
    [Theory]
    [InlineData(3, 3)] // there never was room for pictures
    [InlineData(40, 40)] // a few of them leave enough
    [InlineData(40, 0)] // then others fill the disk
    public void The_pictures_leave_the_player_room_to_save(int megabytes, int megabytesLater)
    {
        UserFolder folder = SmallDisk.Folder(megabytes * Megabyte, out SmallDisk disk);
        using var pictures = new RasterCache(folder.Cache);
        byte[] save = new byte[2500];
        for (int i = 0; i < 100; i++)
        {
            if (i == 50 && megabytesLater == 0)
            {
                disk.Size = disk.Used;
            }

            byte[] pixels = new byte[Megabyte];
            pixels[0] = (byte)i;
            Assert.Equal(i, pictures.Get($"{i}", () => new Raster(512, 512, pixels, 0, 0)).Pixels[0]);
            Assert.Equal(0, pictures.Get("0", () => new Raster(512, 512, new byte[Megabyte], 0, 0)).Pixels[0]);

            save[0] = (byte)i;
            folder.Write("save", save, "backup");
            Assert.Equal(save, File.ReadAllBytes(folder.PathOf("save")));
        }

        Assert.Equal(megabytes > 3 && megabytesLater > 0, pictures.Has("0"));
        folder.Delete();
    }
}
