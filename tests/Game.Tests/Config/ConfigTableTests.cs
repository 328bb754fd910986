/*
 * Tests how CSV text becomes typed table rows. Csv.Read splits a text into a header and numbered
 * rows, and ConfigTable.Add turns those into records and adds a ConfigError to the given list for
 * each mistake instead of throwing. ConfigManager hands out the loaded tables, which the last test
 * reads before and after loading.
 */
using Coralby.Game.Config;

namespace Coralby.Game.Tests.Config;

public class ConfigTableTests
{
    [Fact]
    public void Table_cells_may_contain_commas_quotes_and_line_breaks()
    {
        var csv = Csv.Read("t.csv", "\uFEFFKey,#Note,Value\r\n# a note,,\r\n\r\na,x,\"1,2\"\r\nb,,\"say \"\"hi\"\"\nnow\"\r\nc,,");
        // The byte order mark before the first name must go, or the column Key wouldn't be found.
        Assert.Equal(["Key", "#Note", "Value"], csv.Header);
        Assert.Equal(["1,2", "say \"hi\"\nnow", ""], csv.Rows.Select(row => row.Cells[2]));
        // Notes and blank lines are skipped but counted, so the first row of data is number 4. A
        // line break inside quotes doesn't count: c is on the seventh line but in row 6.
        Assert.Equal([4, 5, 6], csv.Rows.Select(row => row.Number));
    }

    sealed record Speed(float Value);

    [Fact]
    public void A_wrong_cell_is_named_by_file_row_and_column()
    {
        var table = new ConfigTable<PlayerLevelConfig>(null);
        var mistakes = new List<ConfigError>();
        table.Add(Csv.Read("levels.csv", "LevelId,ExpCost\n1,100\n2,1e3\n3,200,9\n"), mistakes);
        table.Add(Csv.Read("more.csv", "LevelId,Cost\n1,100\n"), mistakes);
        // Parsing a float accepts NaN by default, so the table has to refuse it explicitly.
        new ConfigTable<Speed>(null).Add(Csv.Read("speeds.csv", "Value\n0.5\nNaN\n"), mistakes);
        // The open quote swallows the rest of the text, so the error names row 3, where it begins,
        // and c never becomes a row.
        new ConfigTable<FeatureConfigOta>(null).Add(Csv.Read("notes.csv", "Key,Value\na,\"1\"\nb,\"2\nc,3\n"), mistakes);
        Assert.Equal(
        [
            "levels.csv, row 3, column ExpCost: \"1e3\" is not a whole number.",
            "levels.csv, row 4: 3 cells, but only 2 columns. A text with a comma needs quotes.",
            "more.csv, row 1, column ExpCost: this column is missing.",
            "more.csv, row 1, column Cost: the game knows no such column.",
            "speeds.csv, row 3, column Value: \"NaN\" is not a number.",
            "notes.csv, row 3: a quote opens here and never closes.",
        ], mistakes.Select(mistake => mistake.ToString()));
        // Rows with a mistake are left out, and more.csv adds none without its ExpCost column.
        // What remains is 1,100 from levels.csv.
        Assert.Single(table.Rows);
    }

    [Fact]
    public void Tables_are_available_only_after_all_of_them_are_loaded()
    {
        var errors = ConfigTestWorld.Run(() =>
        {
            Assert.False(ConfigManager.IsLoadOver());
            // Before loading, a table is empty and not null.
            Assert.Empty(ConfigManager.GetFishConfig());
            ConfigManager.LoadAllConfig();
            Assert.True(ConfigManager.IsLoadOver());
            Assert.Equal(GameViewConfigEnum.HomeUI, ConfigManager.GetGameViewData().Find(row => row.UIId == GameViewConfigEnum.HomeUI)?.UIId);
        }, loadTables: false);
        // The whole run may log one warning or error. A second one, such as from loading the
        // tables, would fail the test.
        Assert.EndsWith("does not exists", Assert.Single(errors));
    }
}
