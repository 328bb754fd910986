/*
 * Checks that mistakes in the configuration tables are found and reported by file, row and column.
 * Two stages are covered: ConfigTables.Read throws a ConfigException for a cell it cannot parse,
 * while ConfigValidator.Check takes tables that were read and returns a list of contradictions in
 * and between them. Apart from the test of the shipped tables, each test works on a ContentCopy, a
 * temporary copy of the content folder, and damages it before reading, so the real tables stay
 * untouched.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Config;

public class ValidatorTests
{
    [Fact]
    public void The_shipped_tables_are_consistent()
    {
        var mistakes = ConfigValidator.Check(ConfigTables.Shipped, AAConst.Names.Contains);
        // The mistakes are joined into the failure message, so one run shows all of them.
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    /// <summary>
    /// Each case replaces a correct piece of a table with a wrong one that can still be parsed, so
    /// only the validator can notice it. Rows are counted from the top of the file and two lines
    /// precede the data: in MiniGameDiceBlockConfigDataDictionary, Id 2 stands in row 4 and Id 12
    /// in row 14.
    /// </summary>
    [Theory]
    [InlineData("OceanTourConfigDataList", "2,42002,5,2", "2,42002,6,2", "row 4, column UnlockFishNum: the goals so far add up to 5.")]
    [InlineData("PlayerLevelRewardConfigDataList", "1,2,20001-100,40001", "1,2,20001-100,49999", "row 3, column FishReward: 49999 is no fish.")]
    [InlineData("CollectMissionConfigDataList", "12002-1|20001-100", "12002-1",
        "row 4, column SegmentRewardInfo: each goal must hold coins or diamonds, for players who own all the rest.")]
    [InlineData("CardBackSourceConfigDataList", "ui_card_back_3", "ui_card_bock_3",
        "row 5, column CardBackName: the game has nothing called \"ui_card_bock_3\".")]
    [InlineData("FishClashConfigDataList", "1,2,9,30,", "1,2,9,3000,", "row 3, column last_array: nobody can win this round.")]
    [InlineData("MiniGameBingoConfigDataList", ",15 20 25 0 5 10,", ",15 20 25 0 10 5 1,", "row 3, column BallOrder: the card is complete before ball 7.")]
    [InlineData("MiniGameDiceBlockConfigDataDictionary", "\n2,20001,", "\n1,20001,", "row 4, column Id: 1 stands here twice.")]
    [InlineData("EndlessRVItemConfigDataList", "70,-1,1,21003", "70,-1,1,21033", "row 11, column Reward3: 21033 is missing in the items.")]
    [InlineData("MiniGameDiceBlockConfigDataDictionary", "\n12,21003,", "\n12,20021,", "row 14, column RewardId: nobody would get 20021 here.")]
    [InlineData("FishClashConfigDataList", ",9 3,", ",,", "row 3, column array1_value: each fish needs its strength.")]
    public void A_mistake_is_named_by_file_row_and_column(string tableName, string correctText, string wrongText, string expected) =>
        Assert.Contains($"{tableName}.csv, {expected}", FindMistakesAfterEdit(tableName, correctText, wrongText));

    /// <summary>
    /// These mistakes have no single cell to point at. A leading # takes a row out of the table,
    /// and the edit does so for all rows that begin with 410, which leaves none. Renaming 11001 is
    /// reported for FeatureConfig.csv, which refers to it, and not for the edited table, so the
    /// expected text includes the file name.
    /// </summary>
    [Theory]
    [InlineData("AquariumsConfigDataList", "\n410", "\n#410", "AquariumsConfigDataList.csv: this table needs rows.")]
    [InlineData("CardBackSourceConfigDataList", "\n11001,", "\n11011,",
        "FeatureConfig.csv: CommonConst_InitChooseCardBack: 11001 is missing in CardBackSourceConfigDataList.csv.")]
    public void Missing_rows_are_named_in_the_errors(string tableName, string correctText, string wrongText, string expected) =>
        Assert.Contains(expected, FindMistakesAfterEdit(tableName, correctText, wrongText));

    /// <summary>
    /// These edits break the form of a cell, so reading already fails and the validator is never
    /// reached. For example, "7,2236" has lost a comma and holds two numbers where three are
    /// needed.
    /// </summary>
    [Theory]
    [InlineData("PlayerLevelConfigDataList", "\n2,100\n", "\n2,hundred\n", "row 4, column ExpCost: \"hundred\" is not a whole number.")]
    [InlineData("AquariumsConfigDataList", "aquariums_bg_41002,90,8,\"120,100,82,66\"", "aquariums_bg_41002,90,8,\"120,1.5,82,66\"",
        "row 4, column FishScale: \"120,1.5,82,66\" is not a list of whole numbers.")]
    [InlineData("MiniGamePuzzleConfigDataList", "25002,\"7,22,36\"", "25002,\"7,2236\"", "row 4, column CostInfo: three rising numbers are needed, the last 36.")]
    [InlineData("ShopConfigDataList", "20001-200", "20001_200", "row 3, column ItemList: \"20001_200\" is not a list of rewards like 20001-100|20004-5.")]
    [InlineData("HardLevelConfigDataList", "2,80-99", "2,80", "row 4, column SeedsForDraw1: \"80\" is not two whole numbers with a dash between them.")]
    public void A_table_with_an_invalid_cell_cannot_be_read_and_the_error_names_the_cell(string tableName, string correctText, string wrongText,
        string expected)
    {
        using var content = new ContentCopy();
        content.ReplaceText($"tables/{tableName}.csv", correctText, wrongText);
        var error = Assert.Throws<ConfigException>(() => ConfigTables.Read(content.FolderPath));
        // Only the end is compared, which leaves room for text in front of the file name.
        Assert.EndsWith($"{tableName}.csv, {expected}", error.Message);
    }

    [Fact]
    public void Lists_needed_only_for_reports_may_be_missing()
    {
        using var content = new ContentCopy();
        // Reading must succeed without these three files. A missing token list comes out empty, so
        // code that uses it needs no null check.
        foreach (var list in new[] { "WhiteList.bytes", "EventTokens.csv", "ads_revenue_segment.csv" })
            File.Delete(Path.Combine(content.FolderPath, "settings", list));
        Assert.Empty(ConfigTables.Read(content.FolderPath).EventTokens);
    }

    static List<string> FindMistakesAfterEdit(string tableName, string correctText, string wrongText)
    {
        using var content = new ContentCopy();
        content.ReplaceText($"tables/{tableName}.csv", correctText, wrongText);
        // The mistakes are turned into strings here, while the copy still exists; it is deleted on
        // return.
        return ConfigValidator.Check(ConfigTables.Read(content.FolderPath), AAConst.Names.Contains).ConvertAll(mistake => mistake.ToString());
    }

    /// <summary>A copy of the shipped tables into which tests can insert errors.</summary>
    sealed class ContentCopy : IDisposable
    {
        /// <summary>
        /// FolderPath is already set here, although it is declared further down, because property
        /// initialisers run before the constructor's body.
        /// </summary>
        public ContentCopy()
        {
            var from = Path.Combine(AppContext.BaseDirectory, "content");
            foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                var to = Path.Combine(FolderPath, Path.GetRelativePath(from, file));
                // Files in subfolders such as "tables" need their folder first. The call does
                // nothing if the folder exists.
                Directory.CreateDirectory(Path.GetDirectoryName(to)!);
                File.Copy(file, to);
            }
        }

        public string FolderPath { get; } = Directory.CreateTempSubdirectory("coralby-tables-").FullName;

        public void ReplaceText(string relativePath, string correctText, string wrongText)
        {
            var path = Path.Combine(FolderPath, relativePath);
            var text = File.ReadAllText(path);
            // Replace does nothing when the text is absent. This makes a case fail at the edit if
            // a shipped table has changed, instead of later with a puzzling result. Where the text
            // occurs several times, all occurrences are replaced.
            Assert.Contains(correctText, text);
            File.WriteAllText(path, text.Replace(correctText, wrongText));
        }

        public void Dispose() => Directory.Delete(FolderPath, recursive: true);
    }
}
