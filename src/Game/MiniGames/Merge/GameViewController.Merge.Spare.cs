/*
 * Connects the merge game's board with the rest of the screens: the board gets its controller and
 * a set of callbacks in one data object, and reaches rewards, notices, help and the main game
 * through them.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the windows of the merge game. No button does this yet, only previews.
partial class GameViewController
{
    public void ShowMiniGameMergeGameUI() => showUIController.Show(GameViewConfigEnum.MiniGameMergeGameUI, GetMiniGameMergeUIData());

    /// <summary>
    /// Builds a new object at each call. The reward window and the opened chest both end in
    /// ShowMergeReward, so a reward is presented the same way from either.
    /// </summary>
    public MiniGameMergeGameUIData GetMiniGameMergeUIData() => new()
    {
        playCtrl = GetGameCtrl().MiniGameMergeCtrl,
        ShowRewardUI = () => showUIController.Show(GameViewConfigEnum.MiniGameMergeRewardUI,
            new MiniGameMergeRewardUIData(GetGameCtrl().MiniGameMergeCtrl, ShowMergeReward)),
        StartMainGame = PlayForJars,
        onClickHelp = () => showUIController.Show(GameViewConfigEnum.MiniGameMergeHelpUI),
        ShowClaimUIWithOpenChest = ShowMergeReward,
        FlyCoinAction = FlyCoins,
        ShowFishRewardUI = ShowFishDetailUI,
        ShowBoardFullNotice = () => ShowMergeNotice("MergeSweety_Page_Notice_title", "MergeSweety_Page_Notice_tips",
            "MergeSweety_Page_Notice_btn_OK"),
        onBuyJarsClick = () => ShowMergeNotice("MergeSweety_Page_noJars_title", "MergeSweety_Page_noJars_tips", "MergeSweety_more", PlayForJars),
        TryShowGuide = () => TryShowGuideUI(GameViewConfigEnum.MiniGameMergeGameUI),
        FinishLesson = lesson => FinishLesson(lesson),
    };

    /// <summary>
    /// Used both by the board itself and by the button of the notice about missing jars.
    /// </summary>
    void PlayForJars() => StartMainGame(GameStartType.MiniGameMerge, isReplaySameLevel: false);

    /// <summary>
    /// The first three arguments are text keys, not finished texts. Without a next action the
    /// button gets null, as in the notice about a full board.
    /// </summary>
    void ShowMergeNotice(string title, string text, string button, Action? next = null) => showUIController.Show(GameViewConfigEnum.MessageUI,
        new MessageDialogUIData
        {
            TitleInfo = TextConfigManager.GetText(title), ContentInfo = TextConfigManager.GetText(text),
            ButtonInfo = [new(TextConfigManager.GetText(button), next)],
        });

    void ShowMergeReward(CommonRewardItemData reward)
    {
        // A fish gets its own large presentation under the merge title. Anything else goes to the
        // claim window as a list of one, with the merge game as its source.
        if (ItemHelper.GetItemClass(reward.ID) == ItemClass.eFish) ShowWonFish(reward.ID, "Merge_title");
        else ShowClaimUI(ItemGotSourceType.minigame_merge, [reward]);
    }
}
