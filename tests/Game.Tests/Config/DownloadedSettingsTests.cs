/*
 * Checks that settings from outside the game, whether a downloaded file, a saved copy or a
 * server's answer, take effect as a whole or not at all. Play builds a temporary world with a
 * FeatureConfigOtaMgr whose HTTP traffic ends in FakeServer, loads the shipped configuration and
 * then runs the test's action. The tests read the result from the static FeatureConfigMgr, where
 * MagicStick_Cost is 100 by default and 70 once the new settings count. That state must be loaded
 * again before each case, which Play does.
 */
using System.Net;
using System.Text;
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Tests.Config;

public class DownloadedSettingsTests
{
    /// <summary>
    /// One entry without the enclosing brackets, so that a case can append further entries after a
    /// comma and still get a valid array.
    /// </summary>
    const string Price = """{"Key":"MagicStick_Cost","Value":"70"}""";

    /// <summary>
    /// The first entry wins when a key occurs twice, so 70 stays and 1 is dropped, and an unknown
    /// key does no harm. In the cases that expect 100 the price itself may be valid, but one bad
    /// version, value or array element discards the whole file.
    /// </summary>
    [Theory]
    [InlineData("2001", Price, 70)]
    [InlineData("2001", """{"Key":"MagicStick_Cost","Value":"70"},{"Key":"MagicStick_Cost","Value":"1"},{"Key":"Unknown","Value":"1"}""", 70)]
    [InlineData("1999", Price, 100)]
    [InlineData("2000000001", Price, 100)]
    [InlineData("2001", """{"Key":"MagicStick_Cost","Value":"-5"}""", 100)]
    [InlineData("2001", Price + """,{"Key":"Fish_LayersWeight","Value":"100"}""", 100)]
    [InlineData("2001", Price + """,{"Key":"GDPR_PrivacyUrl","Value":"file:///bin/sh"}""", 100)]
    [InlineData("2001", Price + """,{"Key":"LevelSummaryRoll_Duration","Value":"NaN"}""", 100)]
    [InlineData("2001", Price + """,{"Key":"LevelSummaryRoll_Duration","Value":"99999999999"}""", 100)]
    [InlineData("2001", Price + ",5", 100)]
    public void A_downloaded_file_is_applied_completely_or_not_at_all(string version, string settingsJson, int price)
    {
        var text = $$"""[{"Key":"AppOta_VersionCode","Value":"{{version}}"},{{settingsJson}}]""";
        // The manager expects an encrypted body, so the JSON is encrypted with the key that the
        // game uses for this data.
        var server = new FakeServer(EncryptUtility.EncryptDataByAES(Encoding.UTF8.GetBytes(text), GameBuildSettings.PRIVATE_LEVEL_DATA_KEY_ENCRYPT));
        Play(server, (manager, log) =>
        {
            manager.RequestFromNet();
            // The answer arrives in real time while the game advances only through Step, so each
            // round does a little of both. The limit keeps a missing answer from hanging the test.
            for (var frame = 0; frame < 60_000 && !log.Exists(text => text.Contains("Response ota")); frame++)
            {
                Thread.Sleep(1);
                World.Current.Step(0.001);
            }
            Assert.Equal(price, FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.MagicStick_Cost));
            // Only an applied file is marked for saving; a refused one must not replace what is
            // stored.
            Assert.Equal(price == 70, manager.IsNeedSave);
            Assert.Equal("https://settings.example/solitaire/coralby/current_version/feature_ota_google_200.bytes", server.RequestedAddress);
        });
    }

    [Fact]
    public void Downloaded_settings_stay_after_a_restart_until_newer_ones_replace_them()
    {
        Play(new([]), (manager, _) =>
        {
            // The saved text must be encrypted and in storage before Init, which reads it back as
            // after a restart.
            World.Current.Storage.Write(manager.SaveContentKey,
                EncryptUtility.EncryptWithStringResult($$"""[{"Key":"AppOta_VersionCode","Value":"2003"},{{Price}}]"""));
            manager.Init();
            Assert.Equal(70, FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.MagicStick_Cost));
            // Compared with the saved 2003, an equal version is not newer, while 2004 is.
            Assert.False(manager.CheckOtaFeatureAvailable(manager.GetFeaturesByContent("""[{"Key":"AppOta_VersionCode","Value":"2003"}]""")).isNewerThanSaveData);
            Assert.True(manager.CheckOtaFeatureAvailable(manager.GetFeaturesByContent("""[{"Key":"AppOta_VersionCode","Value":"2004"}]""")).isNewerThanSaveData);
        });
    }

    [Theory]
    [InlineData("")]
    [InlineData("http://settings.example")]
    public void Nothing_is_downloaded_without_a_secure_address(string address)
    {
        Play(new([]), (manager, log) =>
        {
            // Replaces the https address that Play has set, before the request looks at it.
            manager.ServerAddress = address;
            manager.RequestFromNet();
            Assert.DoesNotContain(log, text => text.Contains("web request"));
        });
    }

    /// <summary>
    /// Here the settings are one JSON object instead of a list of entries. The unknown key is
    /// ignored, but the unacceptable Fish_LayersWeight also discards the valid price beside it.
    /// </summary>
    [Theory]
    [InlineData("""{"MagicStick_Cost":70,"GDPR_IsEnable":true,"Unknown":1}""", 70)]
    [InlineData("""{"MagicStick_Cost":70,"Fish_LayersWeight":"1"}""", 100)]
    [InlineData("""["MagicStick_Cost"]""", 100)]
    [InlineData("", 100)]
    public void A_servers_answer_is_applied_completely_or_not_at_all(string answer, int price) => Play(new([]), (_, _) =>
    {
        FeatureConfigMgr.RewriteValueByNetTinyConfig(answer);
        // GDPR_IsEnable is false by default, so it shows whether a second setting changed together
        // with the price.
        Assert.Equal((price, price == 70),
            (FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.MagicStick_Cost), FeatureConfigMgr.GetValueByKey<bool>(FeatureConfigEnum.GDPR_IsEnable)));
    });

    /// <summary>
    /// The world is disposed at the end of the inner block, before its data folder is deleted.
    /// Inside, the log is switched on first, since tests search it for messages, and the tables are
    /// loaded before FeatureConfigMgr builds its values from them.
    /// </summary>
    static void Play(FakeServer server, Action<FeatureConfigOtaMgr, List<string>> test)
    {
        var log = new List<string>();
        var folder = Directory.CreateTempSubdirectory("coralby-test-");
        using (var world = new World(new() { DataFolder = folder.FullName, Device = new() { HttpHandler = server }, Log = entry =>
            log.Add(entry.Text) }))
        {
            using var here = world.Enter();
            Debugger.SetLogEnable(LogTag.All, true);
            ConfigManager.LoadAllConfig();
            FeatureConfigMgr.LoadDictData(false);
            test(new(() => 200, new(new(() => "a1", () => 200, () => 0, () => { }, () => { }))) { ServerAddress = "https://settings.example" }, log);
        }
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Gives the same bytes with status 200 for any request, so no test reaches a real network, and
    /// keeps the address of the latest request.
    /// </summary>
    sealed class FakeServer(byte[] answer) : HttpMessageHandler
    {
        public string? RequestedAddress;

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            RequestedAddress = request.RequestUri!.AbsoluteUri;
            return Task.FromResult(new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(answer) });
        }
    }
}
