/*
 * Checks how For and FindFor choose from a list of handlers: the highest priority among those that
 * can process the thing wins, and without any, For throws where FindFor gives null.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Tests.Injection;

public sealed class HandlersTests
{
    /// <summary>
    /// For cake, hand stands behind fork but has High priority, so position alone would give the
    /// wrong answer. The soup cooks are equal in priority, and the earlier one, spoon, is taken.
    /// </summary>
    private static readonly Cook[] Kitchen = [new("soup", "spoon"), new("soup", "ladle"), new("cake", "fork"), new("cake", "hand", Priority.High)];

    [Theory]
    [InlineData("soup", "spoon")]
    [InlineData("cake", "hand")]
    public void A_thing_finds_its_handler_the_one_with_the_highest_priority_first(string dish, string tool) =>
        Assert.Equal(tool, Kitchen.For(dish).Tool);

    [Fact]
    public void Without_a_handler_the_error_names_the_thing_and_what_is_missing()
    {
        Assert.Null(Kitchen.FindFor("stone"));
        string message = Assert.Throws<KeystaveException>(() => Kitchen.For("stone")).Message;
        Assert.Contains("no Cook for stone", message);
    }

    private sealed record Cook(string Dish, string Tool, Priority Priority = Priority.Simple) : IHandler<string>
    {
        public bool CanProcess(string thing) => thing == Dish;
    }
}
