using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Config;

public class ValidatorTests
{
    [Fact]
    public void The_shipped_tables_fit_together()
    {
        var mistakes = ConfigValidator.Check(ConfigTables.Shipped, AAConst.Names.Contains);
        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    [Theory]
    [InlineData("OceanTourConfigDataList", "2,42002,5,2", "2,42002,6,2", "row 4, column UnlockFishNum: the goals so far add up to 5.")]
    [InlineData("PlayerLevelRewardConfigDataList", "1,2,20001-100,40001", "1,2,20001,49999", "row 3, column FishReward: 49999 is no fish.")]
    [InlineData("CollectMissionConfigDataList", "12002-1|20001-100", "12002-1",
        "row 4, column SegmentRewardInfo: \"12002-1\" must hold coins or diamonds, for players who own all the rest.")]
    [InlineData("CardBackSourceConfigDataList", "ui_card_back_3", "ui_card_bock_3",
        "row 5, column CardBackName: the game has nothing called \"ui_card_bock_3\".")]
    [InlineData("FishClashConfigDataList", "1,2,9,30,", "1,2,9,3000,", "row 3, column last_array: nobody can win this round.")]
    [InlineData("MiniGameBingoConfigDataList", ",15 20 25 0 5 10,", ",15 20 25 0 10 5 1,", "row 3, column BallOrder: the card is complete before ball 7.")]
    [InlineData("MiniGameDiceBlockConfigDataDictionary", "\n2,20001,", "\n1,20001,", "row 4, column Id: 1 stands here twice.")]
    [InlineData("EndlessRVItemConfigDataList", "-1,2,21003,1,3,600", "-1,2,21033,1,3,600", "row 11, column Reward3: 21033 is missing in the items.")]
    [InlineData("FishClashConfigDataList", ",9 3,", ",,", "row 3, column array1_value: each fish needs its strength.")]
    public void A_mistake_is_named_by_file_row_and_column(string table, string right, string wrong, string expected) =>
        Assert.Contains($"{table}.csv, {expected}", MistakesWith(table, right, wrong));

    [Theory]
    [InlineData("AquariumsConfigDataList", "\n410", "\n#410", "AquariumsConfigDataList.csv: this table needs rows.")]
    [InlineData("CardBackSourceConfigDataList", "\n11001,", "\n11011,",
        "FeatureConfig.csv: CommonConst_InitChooseCardBack: 11001 is missing in CardBackSourceConfigDataList.csv.")]
    public void What_is_missing_is_named_too(string table, string right, string wrong, string expected) =>
        Assert.Contains(expected, MistakesWith(table, right, wrong));

    [Fact]
    public void A_broken_table_stops_the_start_and_says_why()
    {
        using var content = new ContentCopy();
        content.Replace("tables/PlayerLevelConfigDataList.csv", "\n2,100\n", "\n2,hundred\n");
        var error = Assert.Throws<ConfigException>(() => ConfigTables.Read(content.Folder));
        Assert.EndsWith("PlayerLevelConfigDataList.csv, row 4, column ExpCost: \"hundred\" is not a whole number.", error.Message);
    }

    static IEnumerable<string> MistakesWith(string table, string right, string wrong)
    {
        using var content = new ContentCopy();
        content.Replace($"tables/{table}.csv", right, wrong);
        return ConfigValidator.Check(ConfigTables.Read(content.Folder), AAConst.Names.Contains).ConvertAll(mistake => mistake.ToString());
    }

    /// <summary>The shipped tables, to be spoiled.</summary>
    sealed class ContentCopy : IDisposable
    {
        public ContentCopy()
        {
            var from = Path.Combine(AppContext.BaseDirectory, "content");
            foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            {
                var to = Path.Combine(Folder, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(to)!);
                File.Copy(file, to);
            }
        }

        public string Folder { get; } = Directory.CreateTempSubdirectory("coralby-tables-").FullName;

        public void Replace(string file, string right, string wrong)
        {
            var path = Path.Combine(Folder, file);
            var text = File.ReadAllText(path);
            Assert.Contains(right, text);
            File.WriteAllText(path, text.Replace(right, wrong));
        }

        public void Dispose() => Directory.Delete(Folder, recursive: true);
    }
}
