/*
 * Gathers the player's progress into the data of the chapter map and opens it.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Opens the map of the main levels.
partial class GameViewController
{
    public void ShowChapterUI() => showUIController.Show(GameViewConfigEnum.ChapterUI, GetSelectLevelUIData());

    ChapterUIData GetSelectLevelUIData()
    {
        var root = GetGameCtrl();
        // The extra entry must stay last, because ChapterUI scrolls to the last row if no chapter
        // holds the level.
        return new([.. root.MainProgressCtrl.GetMainChapterDataForUI(), new() { IsComeSoon = true }], root.MainMaxLevel, root.MainMaxLevel,
            root.AllFinishedLevelCount, JumpLevelCallback: _ => showUIController.Close(GameViewConfigEnum.ChapterUI, StartMainGameFromHome));
    }
}
