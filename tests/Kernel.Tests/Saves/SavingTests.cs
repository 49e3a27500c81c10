/*
 * Follows the state of services through whole runs of the application: what is written, when, and
 * what a failure leaves behind. Where the content of the file matters, a run is closed and another
 * started on the same folder; where the number of writes matters, a MemoryDisk replaces the real
 * one. Step moves the frames, so a test decides when a scheduled save gets its turn.
 */
using Brightloom.Engine.Resources;
using Keystave.Saves;

namespace Keystave.Tests.Saves;

public sealed class SavingTests
{
    private readonly UserFolder folder = UserFolder.Temporary();

    private string SaveFile => folder.PathOf("save.main.dat");

    [Fact]
    public void What_changed_in_one_run_is_there_in_the_next()
    {
        using (var first = new SaveRun(folder))
        {
            Assert.True(first.IsFirstSession);
            // The second item looks like a date and must come back as the same text, though a JSON
            // reader may turn such strings into dates.
            first.Bag.Put("sword", "2030-01-01T00:00:00");
            // The property is declared as Gem, so FoundOn returns only if the record keeps the
            // actual type.
            first.Bag.Gem = new RedGem { Shine = 7, FoundOn = DayOfWeek.Friday };
        }

        using var second = new SaveRun(folder);
        Assert.False(second.IsFirstSession);
        Assert.Equal(["map", "sword", "2030-01-01T00:00:00"], second.Bag.Items);
        Assert.Equal(DayOfWeek.Friday, Assert.IsType<RedGem>(second.Bag.Gem).FoundOn);
        Assert.Equal(DateTimeKind.Utc, second.Bag.LastSaveTime.Kind);
    }

    [Fact]
    public void Requests_of_one_frame_make_one_save_in_the_next()
    {
        using var run = new SaveRun(folder);
        MemoryDisk disk = MemoryDisk.Of(run);

        run.Bag.Put("sword");
        run.Bag.Put("shield");
        Assert.Equal(0, disk.Writes);
        // The further frames show that no second write follows.
        run.Step(3);

        Assert.Equal(1, disk.Writes);
    }

    [Fact]
    public void Nothing_is_written_while_any_block_holds_and_everything_when_the_last_is_lifted()
    {
        using var run = new SaveRun(folder);
        MemoryDisk disk = MemoryDisk.Of(run);
        ISaveContext context = run.Resolve<ISaveContext>();
        var tutorial = SaveBlockingContext.WithId("tutorial");

        // Blocks with equal ids add up: two for tutorial need two lifts, and lifting another takes
        // none away. So one block is left when the sword is put in.
        context.Block(tutorial);
        context.Block(SaveBlockingContext.WithId("tutorial"));
        context.Unblock(tutorial);
        context.Unblock(SaveBlockingContext.WithId("another"));
        run.Bag.Put("sword");
        run.Step(3);
        Assert.Equal(0, disk.Writes);

        context.Unblock(tutorial);
        // The lift itself writes, without a step.
        Assert.Equal(1, disk.Writes);

        run.Resolve<IFeatureSet>().GetFeature<SavesFeature>()!.SetSuspendedTo(true);
        run.Bag.Put("shield");
        run.Step(3);
        Assert.Equal(1, disk.Writes);
    }

    [Fact]
    public void A_full_disk_is_told_once_and_tried_again_until_there_is_room()
    {
        var disk = new MemoryDisk();
        using var run = new SaveRun(folder, disk);
        // The start may have written to this disk already, so the count begins here.
        int before = disk.Writes;
        disk.IsFull = true;

        run.Bag.Put("sword");
        run.Step(60 * 25);
        Assert.Equal(["info.saveFailing"], run.Witness.Told);
        // The 1500 steps bring three refused attempts but a single notice.
        Assert.Equal(before + 3, disk.Writes);

        disk.IsFull = false;
        run.Step(60 * 25);
        // The first attempt with room succeeds, and no further one follows.
        Assert.Equal(before + 4, disk.Writes);
    }

    /// <summary>
    /// The bag fails either in Serialize or, with a CrackedGem, when its record is written out.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_service_that_fails_keeps_its_last_record_alone_and_is_asked_again(bool isInItsRecord)
    {
        using (var run = new SaveRun(folder))
        {
            run.Bag.Put("sword");
        }

        using (var run = new SaveRun(folder))
        {
            run.Bag.Put("shield");
            // The purse schedules nothing itself; the bag's request saves it too.
            run.Resolve<Purse>().Coins = 5;
            run.Bag.Gem = isInItsRecord ? new CrackedGem() : null;
            run.Bag.Failure = isInItsRecord ? null : new InvalidOperationException("a torn bag");
        }

        using (var run = new SaveRun(folder))
        {
            Assert.Equal(("map, sword", 5), (string.Join(", ", run.Bag.Items), run.Resolve<Purse>().Coins));

            MemoryDisk disk = MemoryDisk.Of(run);
            run.Bag.Failure = new InvalidOperationException("a torn bag");
            run.Bag.Put("shield");
            run.Step(3);
            // The failing bag does not hold up the write for the others.
            Assert.Equal((1, "info.saveFailing"), (disk.Writes, run.Witness.Told.Single()));

            run.Bag.Failure = null;
            // Nothing changes the bag again, so the second write comes from the repeated attempt
            // alone.
            run.Step(60 * 25);
            Assert.Equal(2, disk.Writes);
        }
    }

    [Fact]
    public void A_folder_that_refuses_the_file_keeps_the_last_good_one()
    {
        new SaveRun(folder).Dispose();
        byte[] good = File.ReadAllBytes(SaveFile);
        // Rights mean nothing to an administrator; a folder in the way of the temporary file stops everybody.
        Directory.CreateDirectory(SaveFile + ".tmp");

        using (var run = new SaveRun(folder))
        {
            run.Bag.Put("sword");
            run.Step();
        }

        Assert.Equal(good, File.ReadAllBytes(SaveFile));
        Directory.Delete(SaveFile + ".tmp");
    }

    [Fact]
    public void Without_a_folder_the_game_starts_and_says_that_nothing_is_saved()
    {
        File.WriteAllText(folder.PathOf("file"), "in the way");
        // No folder can be made below a plain file.
        var nowhere = new UserFolder(folder.PathOf("file/game"));
        Assert.True(nowhere.TryClaim());

        using var run = new SaveRun(nowhere);
        while (run.Witness.Told.Count == 0)
        {
            run.Step();
        }

        Assert.Equal((true, "info.saveFailing"), (run.IsLaunched, run.Witness.Told.Single()));
    }

    [Fact]
    public void A_service_that_rejects_its_record_stops_the_launch_and_the_file_stays()
    {
        using (var run = new SaveRun(folder))
        {
            // Put takes the curse and closing saves it; Deserialize throws at the next start.
            run.Bag.Put("curse");
        }

        byte[] file = File.ReadAllBytes(SaveFile);
        using (var run = new SaveRun(folder))
        {
            run.Bag.Put("sword");
            run.Step(3);
            Assert.Equal((false, "info.saveUnloadable"), (run.IsLaunched, run.Witness.Told.Single()));
        }

        // Compared after the run has closed, because closing would otherwise save the sword.
        Assert.Equal(file, File.ReadAllBytes(SaveFile));
    }
}
