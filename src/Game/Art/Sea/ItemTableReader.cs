using System.Globalization;

namespace Coralby.Game.Art.Sea;

/// <summary>Reads the tables of things to paint: one thing per line, its cells separated by spaces. Cells at the end may be left out.</summary>
static class ItemTableReader
{
    public static IEnumerable<string[]> Read(string text) => text.Split('\n').Select(static row => row.Split(' '));

    public static float GetNumber(this string[] cells, int index, float defaultValue = 0) =>
        index < cells.Length ? float.Parse(cells[index], CultureInfo.InvariantCulture) : defaultValue;
}
