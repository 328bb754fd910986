using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>
/// A wheel with a few spins a day. The prizes come in a fixed order; chance only decides where in its segment the wheel rests.
/// A spin counts once the wheel has stopped: a player who leaves before that still has it.
/// </summary>
public sealed partial class TurnTableCtrl : BaseRecordCtrl<TurnTableSaveData>
{
    int[] rewards = [3, 1, 2, 4, 5, 1, 2, 1, 4, 3, 6, 2];

    /// <summary>Spins left today and spins in all. Unlike the saved numbers, these already count the current spin as used.</summary>
    int mRetainTimes, mWheelTimes;

    public override string SaveContentKey => SaveModleName.WHEEL;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        if (FeatureConfigMgr.GetValueListByKey<int>(LuckyWheel_RewardOrder) is { Count: > 0 } order) rewards = [.. order];
        Reset();
    }

    /// <summary>Returns the spins left today. A new day brings new ones; none are carried over.</summary>
    public int GetRetainTimes()
    {
        var now = World.Current.Clock.Local;
        if (saveData.LastTimeStamp <= 0 || TimeUtil.DiffDays(now, TimeUtil.TicksToDateTime(saveData.LastTimeStamp)) > 0)
        {
            saveData.RetainTimes = mRetainTimes = gameCtrl.GetValueByKey<int>(LuckyWheel_DailyTimes);
            saveData.LastTimeStamp = now.Ticks;
        }
        return saveData.RetainTimes;
    }

    public List<LuckyWheelConfig> GetWheelConfigs() => ConfigManager.GetWheelData();

    /// <summary>Starts a spin. Returns the 1-based number of the segment on which the wheel will stop.</summary>
    public int StartRoll()
    {
        mRetainTimes--;
        mWheelTimes++;
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_LuckyWheel_big);
        GameMain.Event.Broadcast(MessageEventName.UI_WHEEL_FLUSH_RETAIN_TIMES);
        var index = rewards[(mWheelTimes - 1) % rewards.Length];
        Begin(index);
        return index;
    }

    /// <summary>Pays the prize of a segment.</summary>
    public void WheelReward(int index)
    {
        var prize = GetWheelConfigs()[index - 1];
        gameCtrl.PlayerPropertyCtrl.AddItem(prize.Reward_ItemID, prize.Reward_ItemNum, ItemGotSourceType.wheel, isAddTemp: true);
    }

    /// <summary>Stops the wheel. A spin that hasn't come to its end doesn't count.</summary>
    public void Reset()
    {
        (mRetainTimes, mWheelTimes) = (saveData.RetainTimes, saveData.WheelTimes);
        currentState = TURN_TABLE_STATE.NONE;
        currentRotation = 0;
        timer = 0;
    }

    void SaveSpinCounts()
    {
        (saveData.RetainTimes, saveData.WheelTimes) = (mRetainTimes, mWheelTimes);
        GetRetainTimes();
    }
}
