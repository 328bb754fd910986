/*
 * Tests two collections of the framework: a linked list that keeps removed nodes for later use,
 * and a dictionary that holds several values for each key in the order in which they were added.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Framework;

public class DataStructureTests
{
    [Fact]
    public void A_linked_list_reuses_its_nodes()
    {
        TesselLinkedList<string> list = ["a", "b", "c"];
        var node = list.Find("b");
        Assert.True(list.Remove("b"));
        Assert.Equal(1, list.CachedNodeCount);
        // The node freed by removing "b" now carries "d", which empties the cache again. That is
        // why `Clear` leaves exactly three cached nodes.
        Assert.Same(node, list.AddLast("d"));
        Assert.Equal(["a", "c", "d"], list);
        list.Clear();
        Assert.Equal((0, 3), (list.Count, list.CachedNodeCount));
        Assert.Equal("First is invalid.", Assert.Throws<TesselException>(list.RemoveFirst).Message);
    }

    [Fact]
    public void Each_key_keeps_its_values_in_order()
    {
        var map = new TesselMultiDictionary<string, int>();
        foreach (var (key, value) in new[] { ("k", 1), ("j", 9), ("k", 2), ("k", 1), ("k", 0) }) map.Add(key, value);
        Assert.Equal([1, 2, 1, 0], GetValues("k"));
        // Only the first equal value goes: 1, 2, 1, 0 becomes 2, 1, 0.
        Assert.True(map.Remove("k", 1));
        Assert.True(map.Remove("k", 0));
        Assert.False(map.Remove("k", 0));
        Assert.Equal([2, 1], GetValues("k"));
        // A key disappears with its last value, so there is nothing left for `RemoveAll`. `Count`
        // is then 1 for the key "k", not 2 for its values.
        Assert.True(map.Remove("j", 9));
        Assert.False(map.RemoveAll("j"));
        Assert.False(map["j"].IsValid);
        Assert.Equal(1, map.Count);

        List<int> GetValues(string key)
        {
            var values = new List<int>();
            foreach (var value in map[key]) values.Add(value);
            return values;
        }
    }
}
