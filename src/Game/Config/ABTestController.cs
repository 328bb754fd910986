using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

public enum ABLogicValue_PauseUIReplay { None, WithReplay, WithoutReplay }
public enum ABLogicValue_FishPrice { None, Normal, Cheap }
public enum ABLogicValue_QuickPlay { WithoutQuickPlay, WithQuickPlay }
public enum ABLogicValue_ConfigSeed { OldUseRandomSeed, UseRandomSeed, UseConfigSeed }
public enum ABLogicValue_CardArray { OldUserUseIntSeed, UseIntSeed, UseCardArray }

/// <summary>The group of this device in one test.</summary>
public sealed class ABTestInstanceData
{
    public string name = "";
    public int logicGroupId, versionCode;
}

public sealed class ABTestSaveData
{
    /// <summary>The device's own group, 1 to 4.</summary>
    public int groupId;

    public bool hasLoginSuccess;
    public Dictionary<string, ABTestInstanceData> abTestDict = [];
}

/// <summary>The values that the A/B tests read from the rest of the game, and the callbacks that they run after an update.</summary>
public sealed record ABTestCallbacks(Func<string> ClientId, Func<int> InstallVersion, Func<int> FinishedLevelCount, Action UpdateFishPrices,
    Action ReportGroups);

/// <summary>Assigns the device to one group of each A/B test, and saves the groups.</summary>
public sealed partial class ABTestController(ABTestCallbacks callbacks) : BaseSaveCtrl
{
    public const int DEFAULT_GROUP_ID = 1;

    ABTestSaveData recordData = new();

    static ABTestController() => Json.WarmUp<ABTestSaveData>();

    public override string SaveContentKey => SaveModleName.AB_TEST_DATA;

    public void Init() => InitSaveInterface();

    protected override string SaveProfile() => Json.Write(recordData);

    protected override bool LoadProfile(string recordContent)
    {
        if (string.IsNullOrWhiteSpace(recordContent))
        {
            InitRecord();
            return true;
        }
        try
        {
            if (Json.Read<ABTestSaveData>(recordContent) is { } record)
            {
                recordData = record;
                return true;
            }
        }
        catch (JsonException)
        {
            // Falls through to the lines below, which log the damage and create new data.
        }
        Debugger.LogDError("The record of test groups is damaged; the device gets new groups.");
        InitRecord();
        return false;
    }

    public void InitRecord() => recordData = new() { groupId = ToolString.GetGroupIdByClientId(callbacks.ClientId()) };

    /// <summary>Updates the device's groups in all tests, and reports them.</summary>
    /// <param name="fromOta">Whether newer settings were downloaded. Then the groups are only reported if one of them has changed.</param>
    public void UpdateABTest(bool fromOta)
    {
        var isNewPlayer = callbacks.FinishedLevelCount() == 0;
        var changed = Update(FeatureConfigEnum.AB_PauseUIReplay_Stay);
        changed |= Update(FeatureConfigEnum.AB_FishPrice);
        changed |= Update(FeatureConfigEnum.AB_QuickPlay);

        // After the first win, the way in which a player's deals are chosen never changes.
        changed |= Update(FeatureConfigEnum.AB_ConfigSeed, isNewPlayer,
            (int)(isNewPlayer ? ABLogicValue_ConfigSeed.UseConfigSeed : ABLogicValue_ConfigSeed.OldUseRandomSeed));
        changed |= Update(FeatureConfigEnum.AB_CardArray, isNewPlayer,
            isNewPlayer ? null : (int)ABLogicValue_CardArray.OldUserUseIntSeed);

        if (changed) recordData.hasLoginSuccess = true;
        else if (fromOta) return;
        UpdateOtherCtrl();
        callbacks.ReportGroups();
    }

    /// <summary>Returns the group that the settings give this device; null if the key isn't that of a test.</summary>
    public ABTestInstanceData? GetABTestInstanceData(FeatureConfigEnum abTestInstance)
    {
        if (!IsTest(abTestInstance)) return null;
        // The enum lists five more settings after each test: _A, _B, _GroupB, _InstallVersionB and _VersionCode.
        var groups = FeatureConfigMgr.GetValueListByKey<int>(abTestInstance + 3);
        var versions = FeatureConfigMgr.GetValueListByKey<int>(abTestInstance + 4);
        var installed = callbacks.InstallVersion();
        var isB = versions is [var first, var last] && first <= installed && installed <= last && groups.Contains(recordData.groupId);
        return new()
        {
            name = abTestInstance.ToString(),
            logicGroupId = FeatureConfigMgr.GetValueByKey<int>(abTestInstance + (isB ? 2 : 1)),
            versionCode = FeatureConfigMgr.GetValueByKey<int>(abTestInstance + 5),
        };
    }

    public int GetLogicGroupValue(FeatureConfigEnum abTestInstance)
    {
        if (!recordData.abTestDict.ContainsKey(abTestInstance.ToString()))
        {
            Debugger.LogDError($"The group in test {abTestInstance} was read before it was set; it is set now.");
            UpdateABTest(fromOta: false);
        }
        return recordData.abTestDict[abTestInstance.ToString()].logicGroupId;
    }

    public int GetPauseUIReplayLogicGroup() => GetLogicGroupValue(FeatureConfigEnum.AB_PauseUIReplay_Stay);
    public int GetFishPriceLogicGroup() => GetLogicGroupValue(FeatureConfigEnum.AB_FishPrice);
    public int GetQuickPlayLogicGroup() => GetLogicGroupValue(FeatureConfigEnum.AB_QuickPlay);
    public int GetConfigSeedLogicGroup() => GetLogicGroupValue(FeatureConfigEnum.AB_ConfigSeed);
    public int GetCardArrayLogicGroup() => GetLogicGroupValue(FeatureConfigEnum.AB_CardArray);

    public int GetDeviceGroupId() => recordData.groupId;

    public void BD_SetDeviceGroupId(int groupId)
    {
        recordData.groupId = groupId;
        UpdateABTest(fromOta: false);
    }

    public void UpdateOtherCtrl() => callbacks.UpdateFishPrices();

    public List<ABTestInstanceData> GetGroupDataForLog() => [.. recordData.abTestDict.Values];

    static bool IsTest(FeatureConfigEnum key) => key is FeatureConfigEnum.AB_PauseUIReplay_Stay or FeatureConfigEnum.AB_FishPrice
        or FeatureConfigEnum.AB_QuickPlay or FeatureConfigEnum.AB_ConfigSeed or FeatureConfigEnum.AB_CardArray;

    /// <summary>Stores the device's group in a test; true if it has changed. If none is stored yet, initialGroupId overrides the settings.</summary>
    bool Update(FeatureConfigEnum abTestKey, bool allowChange = true, int? initialGroupId = null)
    {
        var found = GetABTestInstanceData(abTestKey)!;
        if (!recordData.abTestDict.TryGetValue(found.name, out var stored))
        {
            found.logicGroupId = initialGroupId ?? found.logicGroupId;
            recordData.abTestDict.Add(found.name, found);
            return true;
        }
        if (!allowChange || stored.logicGroupId == found.logicGroupId) return false;
        stored.logicGroupId = found.logicGroupId;
        stored.versionCode = found.versionCode;
        return true;
    }
}
