/*
 * Checks how text settings become typed values, and that the shipped configuration gives a value
 * for each key of two enums. The first tests fill a KeyedSettings by hand inside
 * ConfigTestWorld.Run, which returns the errors logged meanwhile, and skip the tables because they
 * don't need them. The last test loads the tables and expects no error at all.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Tests.Framework;

namespace Coralby.Game.Tests.Config;

public class SettingTests
{
    /// <summary>
    /// Text beyond the range of int gives int.MaxValue, even when it is negative, and text that is
    /// no number gives 0.
    /// </summary>
    [Theory]
    [InlineData("99999999999", int.MaxValue, true)]
    [InlineData("-99999999999", int.MaxValue, true)]
    [InlineData("abc", 0, true)]
    [InlineData("-7", -7, false)]
    public void An_unreadable_number_is_logged(string text, int expected, bool isLogged)
    {
        var errors = ConfigTestWorld.Run(() =>
        {
            var settings = new KeyedSettings();
            settings.Add("key", text, canOverwrite: false);
            // The key is already taken, so this 5 must change nothing.
            settings.Add("key", "5", canOverwrite: false);
            Assert.Equal(expected, settings.GetValue<int>("key"));
            // As a bool, a number counts as true only above zero, so -7 is false.
            Assert.Equal(expected > 0, settings.GetValue<bool>("key"));
        }, loadTables: false);
        // An unreadable text leaves two errors because it is read twice, as int and as bool.
        Assert.Equal(isLogged ? 2 : 0, errors.Count);
    }

    [Fact]
    public void Empty_entries_of_a_list_are_ignored()
    {
        ConfigTestWorld.Run(() =>
        {
            var settings = new KeyedSettings();
            settings.Add("list", ",5,,10,", canOverwrite: false);
            settings.Add("lists", "1,2;3;;4,5", canOverwrite: false);
            // ",5,,10," has three empty entries, which would otherwise turn up as extra numbers.
            // The same holds for the empty group between the two semicolons below, and an unknown
            // key gives an empty list.
            Assert.Equal([5, 10], settings.GetList<int>("list"));
            Assert.Equal([[1, 2], [3], [4, 5]], settings.GetLists<int>("lists", ";", ","));
            Assert.Empty(settings.GetList<float>("none"));
        }, loadTables: false);
    }

    [Fact]
    public void Testers_are_recognised_but_not_named_in_the_log()
    {
        using var play = FrameworkTestWorld.Play();
        // With all tags on, the missing ID below shows that it is kept out of the log, not that
        // logging was off.
        Debugger.SetLogEnable(LogTag.All, true);
        // Hands over the list as if it had just been loaded. This has to come before LoadDictData,
        // which builds the lookup from it.
        ConfigManager.OnLoadSuccGetStrWithoutEncrypt("""{"GameLogWhiteList":["ab12"]}""", AAConst.GetUIAddress("WhiteList"));
        WhiteListMgr.LoadDictData();
        Assert.Equal([true, false], new[] { "ab12", "cd34" }.Select(WhiteListMgr.IsInGameLogWhiteList));
        Assert.DoesNotContain(play.Log, entry => entry.Text.Contains("ab12"));
    }

    [Fact]
    public void Every_setting_has_a_value()
    {
        var errors = ConfigTestWorld.Run(() =>
        {
            Assert.Equal(0.22f, SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Common_CardMoveDuration));
            Assert.False(SolitaireArtConfigMgr.GetValueByKey<bool>(SolitaireArtConfigEnum.Design_DebugLookThrough));
            // The values are not compared. Reading each key is enough, because a missing one would
            // show up in the errors.
            foreach (var key in Enum.GetValues<SolitaireArtConfigEnum>()) SolitaireArtConfigMgr.GetValueByKey<string>(key);
            foreach (var key in Enum.GetValues<FeatureConfigEnum>()) FeatureConfigMgr.GetValueByKey<string>(key);
        });
        Assert.Empty(errors);
    }
}
