/*
 * Checks how ABTestController assigns a device to its groups and which of these survive a restart.
 * Start builds a controller from callbacks for the client identifier, installed version and wins,
 * and the second one takes over the first one's SaveContent as a restarted game would.
 * RecoverSaveData has to come before UpdateABTest.
 */
using Coralby.Game.Config;

namespace Coralby.Game.Tests.Config;

public class ABTestGroupTests
{
    [Fact]
    public void A_device_keeps_its_test_group_and_its_source_of_deals()
    {
        var wins = 0;
        var reports = 0;
        ConfigTestWorld.Run(() =>
        {
            Set("AB_FishPrice_B", "2");
            Set("AB_FishPrice_GroupB", "1,3");
            Set("AB_FishPrice_InstallVersionB", "100,200");
            Set("AB_ConfigSeed_A", "1");
            // The lambdas read wins and reports at the time of the call, so later changes reach
            // controllers that already exist.
            ABTestController Start(int installVersion) => new(new(() => "ab8", () => installVersion, () => wins, () => { }, () => reports++));

            var first = Start(150);
            first.RecoverSaveData("");
            first.UpdateABTest(fromOta: false);
            // The 8 at the end of ab8 gives device group 3. That is listed in 1,3, and version 150
            // lies between 100 and 200, so the fish price group is 2.
            Assert.Equal((3, 2, 2), (first.GetDeviceGroupId(), first.GetFishPriceLogicGroup(), first.GetConfigSeedLogicGroup()));

            wins = 1;
            var second = Start(201);
            Assert.True(second.RecoverSaveData(first.SaveContent));
            second.UpdateABTest(fromOta: true);
            // Version 201 is outside the range, so the fish price falls back to 1. The group for
            // the deals stays at 2, although there is a win by now.
            Assert.Equal((1, 2), (second.GetFishPriceLogicGroup(), second.GetConfigSeedLogicGroup()));

            reports = 0;
            // Nothing has changed since the last update, so nothing may be reported again.
            second.UpdateABTest(fromOta: true);
            Assert.Equal(0, reports);
            // Unreadable data is refused, and the device group recovered earlier stays.
            Assert.False(second.RecoverSaveData("{broken"));
            Assert.Equal(3, second.GetDeviceGroupId());
        });

        static void Set(string key, string value) =>
            FeatureConfigMgr.RewriteValueByOtaConfig(new Dictionary<string, FeatureConfig> { [key] = new(key, value) });
    }
}
