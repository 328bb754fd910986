using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

public sealed class MiniGameOneByOneSaveData
{
    public int version;

    /// <summary>The mini-game that started last.</summary>
    public MiniGameOneByOneType curType;
}

/// <summary>Lets puzzle, dice and bingo take turns: only one runs at a time, and the next starts after a pause.</summary>
public sealed partial class MiniGameOneByOneCtrl : BaseRecordCtrl<MiniGameOneByOneSaveData>
{
    /// <summary>Earlier versions had only the puzzle.</summary>
    const int FirstVersionWithMiniGameRotation = 120;

    readonly List<MiniGameOneByOneType> miniGameSequence = [MiniGameOneByOneType.Puzzle, MiniGameOneByOneType.Dice, MiniGameOneByOneType.Bingo];

    public override string SaveContentKey => SaveModleName.MINI_GAME_ONE_BY_ONE;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
    }

    public void SetCurMiniGameType(MiniGameOneByOneType type)
    {
        saveData.curType = type;
    }

    /// <summary>Whether it is this mini-game's turn to start. Locked and disabled mini-games are skipped.</summary>
    public bool CheckNewMiniGameCycleAvailable(MiniGameOneByOneType type)
    {
        if (saveData.curType != MiniGameOneByOneType.None && !HasCurMiniGameFinished(saveData.curType)) return false;
        var last = miniGameSequence.IndexOf(saveData.curType);
        for (var i = 1; i <= miniGameSequence.Count; i++)
        {
            var next = miniGameSequence[(last + i) % miniGameSequence.Count];
            if (CheckNextMiniGameEnable(next)) return next == type;
        }
        return false;
    }

    public bool HasCurMiniGameFinished(MiniGameOneByOneType type) => GetGame(type)?.CheckFinishedForOneByOne() == true;

    public bool CheckNextMiniGameEnable(MiniGameOneByOneType type) =>
        GetGame(type) is { } game && game.CheckEnableByLevel() && game.CheckEnableByDisableTemporary();

    /// <summary>
    /// For players who started when the puzzle was the only mini-game, records it as the latest one, so that another comes next.
    /// </summary>
    public void OnLoadingBarFinished()
    {
        if (gameCtrl is { AppService.InstallVersion: < FirstVersionWithMiniGameRotation } && saveData.curType == MiniGameOneByOneType.None
            && gameCtrl.MiniGamePuzzleCtrl.CheckEnableByLevel())
            SetCurMiniGameType(MiniGameOneByOneType.Puzzle);
    }

    IMiniGameOneByOneImplement? GetGame(MiniGameOneByOneType type) => type switch
    {
        MiniGameOneByOneType.Puzzle => gameCtrl.MiniGamePuzzleCtrl,
        MiniGameOneByOneType.Dice => gameCtrl.MiniGameDiceCtrl,
        MiniGameOneByOneType.Bingo => gameCtrl.MiniGameBingoCtrl,
        _ => null,
    };
}
