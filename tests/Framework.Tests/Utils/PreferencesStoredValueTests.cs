/*
 * Checks values that are kept in the player's preferences as text: the default on first use,
 * writing and telling, the text form of each type, and texts or types that can't be used. Each
 * test has its own Preferences in a temporary folder, which Dispose deletes after it. Reading back
 * is done with a second stored value under the same key, so the result comes from the preferences
 * and not from the object that wrote it.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;
using Keystave;
using Keystave.Modules;

namespace Brightloom.Framework.Tests.Utils;

public sealed class PreferencesStoredValueTests : IDisposable
{
    private readonly UserFolder folder = UserFolder.Temporary();
    private readonly Preferences preferences;

    public PreferencesStoredValueTests() => preferences = new Preferences(folder, new GameLoop(Platform.Headless()).Waits);

    private enum Order
    {
        ByQuality,
        ByLevel,
    }

    public void Dispose() => folder.Delete();

    [Fact]
    public void The_first_use_stores_the_default_and_every_write_is_stored_and_told()
    {
        var told = new List<bool>();
        var sounds = new PreferencesStoredValue<bool>(preferences, "sounds", true, told.Add);
        // Creating the value is enough to store the default; its key gets the prefix "local:".
        Assert.Equal("True", preferences.GetText("local:sounds"));

        sounds.Value = false;
        sounds.Value = false;

        // The first true is told on creation. Writing the same value again is told again.
        Assert.Equal([true, false, false], told);
        Assert.False(new PreferencesStoredValue<bool>(preferences, "sounds", true).Value);
    }

    [Fact]
    public void Every_type_comes_back_as_it_was()
    {
        AssertKept(-3, 0);
        AssertKept(1.5f, 0);
        AssertKept("a text", "");
        AssertKept(Order.ByLevel, Order.ByQuality);
        // A number without a name in the enum must survive as well. It shares the key "Order" with
        // the line above and replaces its value.
        AssertKept((Order)7, Order.ByQuality);
        AssertKept(new TimeSpan(1, 2, 3, 4), TimeSpan.Zero);
        // Days, then hours, minutes and seconds.
        Assert.Equal("1.02:03:04", preferences.GetText("local:TimeSpan"));
    }

    [Fact]
    public void A_stored_text_that_makes_no_sense_any_more_gives_way_to_the_default()
    {
        preferences.Set("local:sorting", "ByColour");
        Assert.Equal(Order.ByLevel, new PreferencesStoredValue<Order>(preferences, "sorting", Order.ByLevel).Value);
        // The default also replaces the unusable text in the store, not just in the result.
        Assert.Equal("ByLevel", preferences.GetText("local:sorting"));
    }

    [Fact]
    public void Types_without_a_stored_form_are_refused()
    {
        Assert.Throws<KeystaveException>(() => new StoredPreference<int>(preferences, "tab", 1));
        Assert.Throws<KeystaveException>(() => new PreferencesStoredValue<double>(preferences, "share", 1));
        // The refusal comes before anything is written.
        Assert.False(preferences.Has("local:tab"));
    }

    private void AssertKept<T>(T value, T defaultValue)
        where T : notnull
    {
        string key = value.GetType().Name;
        new PreferencesStoredValue<T>(preferences, key, defaultValue).Value = value;
        Assert.Equal(value, new PreferencesStoredValue<T>(preferences, key, defaultValue).Value);
    }
}
