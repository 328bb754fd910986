namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class GameCtrl
{
    /// <summary>All logic at once, without anything to look at. For previews, which show one window of a running game.</summary>
    internal void StartWithoutPictures()
    {
        foreach (var (name, run, _, _) in secondStage)
            if (name is not ("preload" or "sea")) TryStart(name, run);
        AppService.OnLoadingBarFinished();
        isInitData = true;
    }

    public int MainCurLevel => MainProgressCtrl.CurLevelId;

    public int MainLastLevel => MainProgressCtrl.LastLevelId;

    /// <summary>Whether all levels were finished when the last deal began.</summary>
    public bool LastFinishAllLevelState => MainProgressCtrl.LastFinishAllLevelState;

    /// <summary>The level on the table, or -1 before the first deal of this run.</summary>
    public int GetMainCurrentLevel() => mainLevelPlayCtrl?.currentLevelID ?? -1;
}
