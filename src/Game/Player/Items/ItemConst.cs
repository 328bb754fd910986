namespace Coralby.Game.Player;

/// <summary>Ids of the items that code refers to.</summary>
public static class ItemConst
{
    public const int None = 0;

    /// <summary>Coins.</summary>
    public const int GoldID = 20001;
    public const int Exp = 20002;
    public const int Star = 20003;
    public const int Diamond = 20004;
    public const int NoAds = 20005;
    public const int BetTicket = 20006;
    public const int MiniGameMergeNormalJar = 20011;
    public const int MiniGameMergeNormalJarPoint = 20012;
    public const int MiniGameMergeSuperJar = 20016;
    public const int MiniGamePuzzleFragment = 20021;
    public const int MiniGameOceanPassKey = 20031;
    public const int MiniGameSaveFishScissor = 20041;
    public const int MiniGameDice = 20051;
    public const int MiniGameDiceMove = 20052;
    public const int MiniGameBingoBall = 20060;

    public const int Hint = 21001;
    public const int Undo = 21002;
    public const int MagicStick = 21003;
    public const int Shuffle = 21004;

    /// <summary>The ids of shop products and of missions are above these.</summary>
    public const int ShopItem = 22000, TaskItem = 23000;
    public const int CollectMissionId_Default = 24001;
    public const int CollectMissionId_Max = 24099;

    /// <summary>The first tank.</summary>
    public const int DefaultAquariumId = 41001;

    /// <summary>Whether gains and uses of this item are reported to analytics. Experience, stars and pieces are counted elsewhere.</summary>
    public static bool IsTrackedByAnalytics(int id) => id is GoldID or Diamond or BetTicket || IsMiniGameMergeJar(id);

    public static bool IsMiniGameMergeJar(int id) => id is MiniGameMergeNormalJar or MiniGameMergeSuperJar;
}
