/*
 * Lists the keys under which OneOffEventCtrl stores event states. It uses the text of the value,
 * such as "FirstUndo", not the number. Numbers must still be distinct, because ToString can't tell
 * two members with the same number apart and their states would merge.
 */
namespace Coralby.Game.Player;

/// <summary>Things that happen once per player. The names are saved: a renamed one would happen again.</summary>
public enum OneOffEventType
{
    None = 0, SendInitCoin = 1, FirstFinishedLoading = 2, FirstUndo = 3, SendInitBetTicket = 4, SendInitDiamond = 5, InitQuickPlayValue = 6,
    FreeCoin = 10, EnterMainLevel = 11, EnterDailyChallenge = 12, ExchangeNewAquarium = 13, EnterFishCycleDesUI = 14, InsertVideoShow = 30,
    UnlockFirstTheme = 40, EnterThemeUI = 50, GuideOpenHomeStarChest = 61, GuideDrawCard = 71, GuideShowBackpackHelp = 81,
    ShowBackpackArrowTip = 82, GuideShowDailyChallengeHelp = 91, GuideBuy2ndFish = 100, GuideShowDiamondDesUI = 110,
    CollectMissionShowBarInHome = 120, MiniGamePuzzleShowEnableUI = 130, MiniGamePuzzleShowDesUI = 131, MiniGameSaveFishShowEnableUI = 140,
    MiniGameOceanPassShowEnableUI = 150, MiniGameDiceShowEnableUI = 160, MiniGameDiceShowDesUI = 161,
}
