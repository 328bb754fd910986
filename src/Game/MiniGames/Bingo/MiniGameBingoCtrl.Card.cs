using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// Fills the card, draws the balls and pays their rewards.
partial class MiniGameBingoCtrl
{
    /// <summary>All rows, columns and diagonals, as 0-based cell indices.</summary>
    public static readonly int[][] WinningLines =
    [
        .. Enumerable.Range(0, MapSize).Select(static row => GetLinePositions(row * MapSize, 1)),
        .. Enumerable.Range(0, MapSize).Select(static column => GetLinePositions(column, MapSize)),
        GetLinePositions(0, MapSize + 1), GetLinePositions(MapSize - 1, MapSize - 1),
    ];

    /// <summary>Whether a line is full. The card then takes no more balls until the next one replaces it.</summary>
    public bool isBingo() => saveData.bingoMap.Count == MapSize
        && Array.Exists(WinningLines, line => Array.TrueForAll(line, cell => CellAt(cell + 1).selected));

    /// <summary>Draws a ball and pays its rewards. Returns null if there is no ball left or the card is complete.</summary>
    public NewBingoBallData? NextBall()
    {
        if (_curBingoConfig is not { } card || saveData.bingoBallCount <= 0 || isBingo()) return null;
        saveData.bingoBallCount--;
        if (saveData.bingoBallIndex >= card.BallOrder.Count) Debugger.LogDError($"next ball index out of Range: {saveData.bingoBallIndex}");
        var ball = new NewBingoBallData { ballIndex = card.BallOrder.ElementAtOrDefault(saveData.bingoBallIndex) };
        saveData.bingoBallIndex++;
        if (ball.ballIndex <= 0) ball.ballNum = PickNumberNotOnCard();
        else
        {
            var cell = CellAt(ball.ballIndex);
            (ball.ballNum, cell.selected) = (cell.num, true);
            if (cell.isCoin) ball.coin = card.CoinNum;
            else if (cell.isDiamond) ball.diamond = card.DiamondNum;
            if (isBingo()) AddBingoPrize(ball);
        }
        GrantItem(ItemConst.GoldID, ball.coin, ItemGotSourceType.from_bingo_box, isAddTemp: false);
        GrantItem(ItemConst.Diamond, ball.diamond, ItemGotSourceType.from_bingo_box, isAddTemp: false);
        GrantItem(ItemConst.GoldID, ball.finalCoin, ItemGotSourceType.from_bingo_card, isAddTemp: true);
        GrantItem(ItemConst.Diamond, ball.finalDiamond, ItemGotSourceType.from_bingo_card, isAddTemp: true);
        if (ball.fishId > 0) gameCtrl.AquariumController.GetNewFish(ball.fishId, FishGotSourceType.from_minigame_bingo);
        saveData.bingoBallList.Insert(0, ball.ballNum);
        return ball;
    }

    /// <summary>Starts the next card after a complete one, or ends the round after the last.</summary>
    public void StartNextBingoMap()
    {
        if (GetCurMapIndex() < BingoCardNum - 1)
        {
            saveData.bingoBallIndex = 0;
            GenBingoMap(++saveData.currentIndex);
        }
        else if (!IsTimeEnd()) EndEventPeriod();
    }

    /// <summary>Starts the next card if the window was closed between a complete card and the next.</summary>
    public void FixBingoState()
    {
        if (isBingo()) StartNextBingoMap();
    }

    public void GenBingoMap(int index)
    {
        if (_allBingoConfigs.ElementAtOrDefault(index) is not { } card)
        {
            Debugger.LogDError($"There is no bingo card {index}.");
            return;
        }
        _curBingoConfig = card;
        saveData.bingoMap = [.. Enumerable.Range(0, MapSize).Select(static _ => new List<MiniGameBingoItemData>())];
        for (var column = 0; column < MapSize; column++)
        {
            var numbers = ToolMath.ShuffleArray(Enumerable.Range(column * NumbersPerColumn + 1, NumbersPerColumn).ToList());
            for (var row = 0; row < MapSize; row++) saveData.bingoMap[row].Add(new() { num = numbers[row] });
        }
        foreach (var position in card.CompleteIndex) CellAt(position).selected = true;
        foreach (var position in card.CoinIndex) CellAt(position).isCoin = true;
        foreach (var position in card.DiamondIndex) CellAt(position).isDiamond = true;
        saveData.bingoBallList = [];
        GenEmptyBallList();
    }

    void GenEmptyBallList()
    {
        var taken = saveData.bingoMap.SelectMany(static row => row).Select(static cell => cell.num).Concat(saveData.bingoBallList);
        EmptyBallNums = ToolMath.ShuffleArray(Enumerable.Range(1, MapSize * NumbersPerColumn).Except(taken).ToList());
    }

    /// <param name="position">1-based, counted row by row.</param>
    public MiniGameBingoItemData CellAt(int position) => saveData.bingoMap[(position - 1) / MapSize][(position - 1) % MapSize];

    static int[] GetLinePositions(int first, int step) => [.. Enumerable.Range(0, MapSize).Select(i => first + i * step)];

    /// <summary>Returns a random number that isn't on the card. Repeats none until all were drawn.</summary>
    int PickNumberNotOnCard()
    {
        if (EmptyBallNums.Count == 0) saveData.bingoBallList.Clear();
        if (EmptyBallNums.Count == 0) GenEmptyBallList();
        return ToolMath.ListPop(EmptyBallNums);
    }

    /// <summary>Adds the prize for the complete card. A card that pays a fish pays nothing else.</summary>
    void AddBingoPrize(NewBingoBallData ball)
    {
        var rewards = GetReward(GetCurMapIndex() + 1);
        ball.nextMap = true;
        if (ItemHelper.GetItemClass(rewards[0].ID) == ItemClass.eFish)
        {
            ball.fishId = rewards[0].ID;
            return;
        }
        ball.finalCoin = rewards.FindLast(static reward => reward.ID == ItemConst.GoldID)?.Count ?? 0;
        ball.finalDiamond = rewards.FindLast(static reward => reward.ID == ItemConst.Diamond)?.Count ?? 0;
    }

    void GrantItem(int itemId, int count, ItemGotSourceType source, bool isAddTemp)
    {
        if (count > 0) gameCtrl.PlayerPropertyCtrl.AddItem(itemId, count, source, isAddTemp);
    }
}
