/*
 * Takes a snapshot of the running game as one flat dictionary from name to number, so that two
 * moments or two players can be compared entry by entry. Count starts with the item counts, adds
 * level, fish and won deals, and hands the same dictionary to AddMiniGames, which writes its
 * entries into it. The game must be running, since all values come from GameCtrl.Instance.
 */
using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Counts what the player owns and has reached, by name.</summary>
public static class Belongings
{
    public static Dictionary<string, long> Count()
    {
        var root = GameCtrl.Instance!;
        // The prefix keeps item keys apart from the fixed names added below: key 3 becomes "item
        // 3", which cannot overwrite "fish" or "dice".
        var all = root.PlayerPropertyCtrl.CurrentAllItemCount().ToDictionary(static item => $"item {item.Key}", static item => (long)item.Value);
        all["level"] = root.PlayerInfoCtrl.GetPlayerLevel();
        all["fish"] = root.AquariumController.GetTotalFishCountIncludeCache();
        all["deals won"] = root.AllFinishedLevelCount;
        AddMiniGames(all, root);
        return all;
    }

    /// <summary>Adds what the player has in the mini-games, and how far they have come.</summary>
    static void AddMiniGames(Dictionary<string, long> all, GameCtrl root)
    {
        // Dice and bingo are read from their save data, where stored and temporary amounts are
        // separate and must be summed: 5 and 2 count as 7.
        var (puzzle, dice, bingo) = (root.MiniGamePuzzleCtrl, root.MiniGameDiceCtrl.SaveData, root.MiniGameBingoCtrl.SaveData);
        var (pass, nets, clash) = (root.MiniGameOceanPassCtrl, root.MiniGameSaveFishCtrl, root.FishClashCtrl);
        (all["puzzle pieces"], all["puzzle boxes"]) = (puzzle.GetFragmentCount(addCache: true), puzzle.GetRewardClaimedCount());
        (all["dice"], all["dice steps"], all["dice block"]) = (dice.diceCount + dice.diceTempCount, dice.stepCount + dice.tmpStepCount, dice.currentBlockPos);
        (all["bingo balls"], all["bingo card"], all["bingo drawn"]) = (bingo.bingoBallCount + bingo.tempBallCount, bingo.currentIndex, bingo.bingoBallIndex);
        (all["pass keys"], all["pass tiers"]) = (pass.GetKey().Banked + pass.GetKey().Temp, pass.CurPassRewardIndex);
        (all["scissors"], all["fish to free"]) = (nets.GetScissorCount(withCache: true), nets.GetCurSegmentIndex());
        all["pig"] = root.MiniGamePigCtrl.GetCoinCount(withCache: true);
        all["spins"] = root.luckWheelCtrl.GetRetainTimes();
        (all["treasure gift"], all["compasses"]) = (root.endlessRVCtrl.GetCurItemId(), root.endlessRVCtrl.GetCurNum(out _));
        (all["clash round"], all["clash column"], all["clash strength"]) = (clash.CurRoundId, clash.CurColumnId, (long)clash.CurValue);
    }
}
