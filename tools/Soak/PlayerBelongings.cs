/*
 * Takes a snapshot of the running game as a flat dictionary from name to number. Count reads the
 * items and overall progress from GameCtrl.Instance, then has AddMiniGames write the state of the
 * mini-games into the same dictionary.
 */
using Coralby.Game.Player;

namespace Coralby.Soak;

/// <summary>Counts what the player owns and has reached, by name.</summary>
public static class PlayerBelongings
{
    public static Dictionary<string, long> Count()
    {
        // A game has to be running, as there is no fallback for a missing instance.
        var root = GameCtrl.Instance!;
        // The prefix keeps item keys apart from the fixed names below, which are set through the
        // indexer and would silently replace an equal key.
        var belongings = root.PlayerPropertyCtrl.CurrentAllItemCount()
            .ToDictionary(static item => $"item {item.Key}", static item => (long)item.Value);
        belongings["level"] = root.PlayerInfoCtrl.GetPlayerLevel();
        belongings["fish"] = root.AquariumController.GetTotalFishCountIncludeCache();
        belongings["deals won"] = root.AllFinishedLevelCount;
        AddMiniGames(belongings, root);
        return belongings;
    }

    /// <summary>Adds what the player has in the mini-games, and how far they have come.</summary>
    static void AddMiniGames(Dictionary<string, long> belongings, GameCtrl root)
    {
        // Amounts still held as temporary or cached are added to the credited ones: 3 dice and 2
        // temporary ones count as 5. Positions, such as the dice block or the bingo card, are
        // taken as they stand.
        var (puzzle, dice, bingo) = (root.MiniGamePuzzleCtrl, root.MiniGameDiceCtrl.SaveData, root.MiniGameBingoCtrl.SaveData);
        var (pass, nets, clash) = (root.MiniGameOceanPassCtrl, root.MiniGameSaveFishCtrl, root.FishClashCtrl);
        (belongings["puzzle pieces"], belongings["puzzle boxes"]) = (puzzle.GetFragmentCount(addCache: true), puzzle.GetRewardClaimedCount());
        (belongings["dice"], belongings["dice steps"], belongings["dice block"]) = (dice.diceCount + dice.diceTempCount,
            dice.stepCount + dice.tmpStepCount, dice.currentBlockPos);
        (belongings["bingo balls"], belongings["bingo card"], belongings["bingo drawn"]) = (bingo.bingoBallCount + bingo.tempBallCount,
            bingo.currentIndex, bingo.bingoBallIndex);
        (belongings["pass keys"], belongings["pass tiers"]) = (pass.GetKey().Credited + pass.GetKey().Temp, pass.CurPassRewardIndex);
        (belongings["scissors"], belongings["fish to free"]) = (nets.GetScissorCount(withCache: true), nets.GetCurSegmentIndex());
        belongings["pig"] = root.MiniGamePigCtrl.GetCoinCount(withCache: true);
        belongings["spins"] = root.luckWheelCtrl.GetRetainTimes();
        (belongings["treasure gift"], belongings["compasses"]) = (root.endlessRVCtrl.GetCurItemId(), root.endlessRVCtrl.GetCurNum(out _));
        (belongings["clash round"], belongings["clash column"], belongings["clash strength"]) = (clash.CurRoundId, clash.CurColumnId,
            (long)clash.CurValue);
    }
}
