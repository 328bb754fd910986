using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.MiniGames;

/// <summary>The merge game. Jars drop sweets onto a board, and two equal ones merge into a better one. Players can't reach it yet.</summary>
public sealed partial class MiniGameMergeCtrl : BaseRecordCtrl<MiniGameMergeSaveData>, IMiniGameImplement
{
    public const int MAP_SIZE = 7, LINE_COUNT = 3, LEVEL_MAX = 10, MERGE_TIME_REWARD_COUNT = 4;

    /// <summary>Cells of the very first pair, with which the lesson shows how to merge.</summary>
    public static readonly GridPos guidePosLeft = new(2, 3), guidePosRight = new(4, 3);

    const int LastVersionWithOldBoard = 109;

    public override string SaveContentKey => SaveModleName.MINI_GAME_MERGE;

    public MiniGameMergeConfigMgr Config => field ??= new();

    public MiniGameMergeSaveData SaveData => saveData;

    public MiniGameMergeInLevelData CurrentLevelData { get; private set; } = new();

    PlayerPropertyCtrl Inventory => gameCtrl.PlayerPropertyCtrl;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
    }

    /// <summary>Always false: the merge game isn't offered to players.</summary>
    public bool CheckInActivity() => false;

    public void OnLevelStart() => CurrentLevelData = new();

    /// <summary>Counts a jar point that the player picked up with a card.</summary>
    public void AddBottlePointInLevel() => CurrentLevelData.jarPointInLevel++;

    void IGameEvent.OnLevelPass()
    {
        if (CheckInActivity()) OnLevelPass();
    }

    /// <summary>Credits the jar points of a won deal. They turn into jars as soon as there are enough.</summary>
    public void OnLevelPass()
    {
        saveData.passLevelCount++;
        if (CurrentLevelData.jarPointInLevel <= 0) return;
        const int point = ItemConst.MiniGameMergeNormalJarPoint;
        CurrentLevelData.jarPointBeforeLevel = Inventory.GetItemCount(point, isAddTemp: true);
        Inventory.AddItem(point, CurrentLevelData.jarPointInLevel, ItemGotSourceType.main_level_pass_reward, isAddTemp: false);
        CurrentLevelData.jarPointInLevel = 0;
        var cost = gameCtrl.GetValueByKey<int>(MiniGameMerge_JarPointCost);
        var jars = cost > 0 ? Inventory.GetItemCount(point, isAddTemp: true) / cost : 0;
        if (jars == 0 || !Inventory.UseItem(point, jars * cost, ItemUsedSourceType.inventory, SpendCoinTargetType.MiniGameMergeJar,
            isCanUseTemp: true)) return;
        Inventory.AddItem(ItemConst.MiniGameMergeNormalJar, jars, ItemGotSourceType.main_level_pass_reward, isAddTemp: false);
        CurrentLevelData.convertJarCount = jars;
        saveData.jarCountFromLevel += jars;
    }

    /// <summary>Counts jars that were bought, for analytics.</summary>
    public void RecordBoughtJars(bool isSuper, int count)
    {
        if (isSuper) saveData.jarCountFromDollar += count;
        else saveData.jarCountFromCoin += count;
    }

    public int GetJarCount(bool isSuper) =>
        Inventory.GetItemCount(isSuper ? ItemConst.MiniGameMergeSuperJar : ItemConst.MiniGameMergeNormalJar, isAddTemp: true);

    /// <summary>Opens a jar and returns its sweets. Returns none and spends nothing if there is no jar or not enough room.</summary>
    /// <param name="isLesson">Whether this is the very first jar, with a pair in the middle.</param>
    public List<MiniGameMergeCellData> UseMergeJar(bool isSuper, bool isLesson = false)
    {
        // The lesson's pair needs two fixed cells, which are only sure to be free on an empty board.
        isLesson &= saveData.cellDatas.Count == 0;
        var jar = isSuper ? Config.SuperJar : Config.Normal;
        var places = GetEmptyPoses();
        if (places.Count < jar.MaxSweets) return [];
        var item = isSuper ? ItemConst.MiniGameMergeSuperJar : ItemConst.MiniGameMergeNormalJar;
        if (!Inventory.UseItem(item, 1, ItemUsedSourceType.inventory, SpendCoinTargetType.MiniGameMerge, isCanUseTemp: true)) return [];
        var sweets = isLesson ? Config.GetJarFirstTimeMaterialRewards() : jar.Open();
        if (isLesson) places.RemoveAll(static place => place.y == guidePosLeft.y);
        places = [.. ToolMath.GetRandomList(places, sweets.Count)];
        if (isLesson) (places[0], places[1]) = (guidePosLeft, guidePosRight);
        var cells = sweets.Zip(places, static (sweet, place) => new MiniGameMergeCellData { cellContent = sweet, pos = place }).ToList();
        foreach (var cell in cells) UnlockCellContent(cell.cellContent);
        saveData.cellDatas.AddRange(cells);
        return cells;
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        if (recordContent != "" && saveData.version <= LastVersionWithOldBoard && gameCtrl.AppService.InstallVersion <= LastVersionWithOldBoard)
            saveData.ClearData();
        return true;
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_ClearDeskData()
    {
        saveData.ClearData();
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddMergeTimes(int count)
    {
        saveData.mergeTimes += count;
    }
}
