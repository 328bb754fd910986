using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// Moves, merges and sells the sweets on the board.
partial class MiniGameMergeCtrl
{
    public List<MiniGameMergeCellData> GetAllCellDatas() => saveData.cellDatas;

    public MiniGameMergeCellData? GetCellDataByGridPos(GridPos pos) => saveData.cellDatas.Find(cell => cell.pos == pos);

    public List<GridPos> GetEmptyPoses()
    {
        var taken = saveData.cellDatas.Select(static cell => cell.pos).ToHashSet();
        return [.. Enumerable.Range(0, MAP_SIZE * MAP_SIZE).Select(static i =>
            new GridPos(i / MAP_SIZE, i % MAP_SIZE)).Where(place => !taken.Contains(place))];
    }

    public bool CheckMerge(MiniGameMergeCellData? from, MiniGameMergeCellData? to) =>
        from != null && to != null && from.pos != to.pos && from.cellContent == to.cellContent && from.cellContent.level < LEVEL_MAX;

    /// <summary>Merges two equal sweets into one of the next level, in the place of the second. Returns null if they can't be merged.</summary>
    public MiniGameMergeCellData? MergeCellData(MiniGameMergeCellData from, MiniGameMergeCellData to)
    {
        if (!CheckMerge(from, to) || !saveData.cellDatas.Contains(from) || !saveData.cellDatas.Contains(to))
        {
            Debugger.LogDError("These two sweets can't be merged.");
            return null;
        }
        var merged = new MiniGameMergeCellData { pos = to.pos, cellContent = to.cellContent.NextLevelContent };
        saveData.cellDatas.RemoveAll(cell => cell == from || cell == to);
        saveData.cellDatas.Add(merged);
        saveData.mergeTimes++;
        UnlockCellContent(merged.cellContent);
        return merged;
    }

    /// <summary>Moves a sweet. If another one is there, the two swap places.</summary>
    public void MoveCellToNewPos(MiniGameMergeCellData cell, GridPos pos)
    {
        GetCellDataByGridPos(pos)?.pos = cell.pos;
        cell.pos = pos;
    }

    public int GetCellItemSalePrice(MiniGameMergeCellData cell) => Config.SalePrices.ElementAtOrDefault(cell.cellContent.level - 1);

    /// <summary>Sells a sweet for coins. Returns false if it isn't on the board.</summary>
    public bool SellCellItem(MiniGameMergeCellData cell)
    {
        if (!saveData.cellDatas.Remove(cell)) return false;
        Inventory.AddItem(ItemConst.GoldID, GetCellItemSalePrice(cell), ItemGotSourceType.minigame_merge, isAddTemp: true);
        return true;
    }

    /// <summary>Returns a random pair that can be merged; null if there is none.</summary>
    public (MiniGameMergeCellData, MiniGameMergeCellData)? GetAutoTipMatchPair()
    {
        var cells = saveData.cellDatas;
        var pairs = cells.SelectMany((cell, i) => cells.Skip(i + 1).Where(other => CheckMerge(cell, other)).Select(other => (cell, other))).ToList();
        return pairs.Count == 0 ? null : pairs[ToolMath.GetRandom(0, pairs.Count)];
    }
}
