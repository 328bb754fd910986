/*
 * Tests the JSON writer and reader on a small model with fields, properties, an enum, a dictionary
 * with number keys and a list with a derived type. One test compares the written text exactly and
 * reads it back; the other reads incomplete, unknown, null and broken input. Save has defaults
 * that aren't empty, so that kept and replaced values can be told apart.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Coralby.Engine.Tests.Storage;

public class JsonTests
{
    enum Suit { Clubs, Hearts }

    /// <summary>
    /// A Gift in a list of Items is written with "$type", which lets the reader create the right
    /// class. A plain Item gets no such mark.
    /// </summary>
    [JsonDerivedType(typeof(Gift), "Gift")]
    class Item { public int id; }

    sealed class Gift : Item { public string from = ""; }

    sealed class ItemCollection { public Dictionary<string, Item> byName = []; }

    sealed class Save
    {
        public List<int> numbers = [1, 2];
        public Dictionary<int, float> shares = new() { [20001] = 0.2f };
        public Suit Suit { get; set; } = Suit.Hearts;
        public string? name = null;
        public DateTime day = new(2026, 12, 24, 23, 59, 50);
        public List<Item> items = [];
        public Item Inner { get; set; } = new() { id = 7 };
    }

    [Fact]
    public void Written_JSON_is_compact_and_complete_in_every_culture()
    {
        var before = CultureInfo.CurrentCulture;
        // In this culture a number formatted carelessly would come out as "0,2" or "~1", so the
        // exact comparison below would fail.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "~" } };
        try
        {
            var text = Json.Write(new Save { items = [new() { id = -1 }, new Gift { id = 2, from = "Océane" }] });
            Assert.Equal("""{"Suit":1,"Inner":{"id":7},"numbers":[1,2],"shares":{"20001":0.2},"name":null,"day":"2026-12-24T23:59:50","items":[{"id":-1},{"$type":"Gift","from":"Océane","id":2}]}""", text);
            var back = Json.Read<Save>(text)!;
            Assert.Equal(0.2f, back.shares[20001]);
            Assert.Equal("Océane", Assert.IsType<Gift>(back.items[1]).from);
        }
        finally { CultureInfo.CurrentCulture = before; }
    }

    [Fact]
    public void Missing_JSON_fields_keep_their_defaults_while_unknown_ones_are_skipped_and_lists_are_extended()
    {
        // The numbers are added to the default [1, 2], and null leaves shares and items at their
        // defaults. "$type" is just an unknown field here, as Save has no derived types.
        var save = Json.Read<Save>("""{"numbers":[3,4,5],"later":{"a":[1]},"$type":"System.Diagnostics.Process","Inner":{},"shares":null,"items":null,"name":null}""")!;
        Assert.Equal([1, 2, 3, 4, 5], save.numbers);
        Assert.Equal(Suit.Hearts, save.Suit);
        Assert.Equal(7, save.Inner.id);
        Assert.Single(save.shares);
        Assert.Empty(save.items);
        Assert.Null(Json.Read<Save>("null"));
        Assert.Null(Json.Read<Save>(""));
        // Null entries are dropped from lists, and from dictionaries together with their keys.
        Assert.Equal([7], Json.Read<Save>("""{"items":[null,{"id":7},null]}""")!.items.Select(static item => item.id));
        Assert.Equal(["b"], Json.Read<ItemCollection>("""{"byName":{"a":null,"b":{"id":1}}}""")!.byName.Keys);
        Assert.Throws<JsonException>(() => Json.Read<Save>("""{"numbers":[3,"""));
        // For an Item, "$type" selects a class, and a name that isn't declared is refused.
        Assert.Throws<JsonException>(() => Json.Read<Save>("""{"items":[{"$type":"System.Diagnostics.Process"}]}"""));
    }
}
