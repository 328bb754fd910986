/*
 * Shows the main levels as a scrolling list of chapters, at most one of them expanded.
 * InitExternalData expands the chapter that holds the start level and fills the list, while
 * BeforeOpen lays it out and scrolls to that level. A tap on a chapter changes
 * expandedChapterIndex and runs Show again, which takes both the rows and their heights from that
 * index. A tap on a level goes through StartGame to the callback in the window's data.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <param name="LocationLevelId">The level that is shown first.</param>
/// <param name="CurrentMaxLevel">The highest level that may be played.</param>
/// <param name="JumpLevelCallback">Plays a level.</param>
public sealed record ChapterUIData(List<MainChapterDataForUI> MainChapterDatas, int LocationLevelId, int CurrentMaxLevel = 1, int MaxFinishedLevel = 1,
    Action<int>? JumpLevelCallback = null, Action? ComeInCallback = null);

/// <summary>A map of the main levels: a list of chapters, each of which expands to show its levels.</summary>
public sealed class ChapterUI : UIWindowBase<ChapterUIData>
{
    const float CHAPTER_SIZE_SPACE = 14, LOCATION_ANIMATION_TIME = .3f;

    ListView list = null!;
    /// <summary>
    /// -1 while no chapter is expanded, which is also the case if no chapter holds the start level.
    /// </summary>
    int expandedChapterIndex;
    /// <summary>
    /// isStartingGame blocks further taps on levels until UnLockAllButton clears it.
    /// isChapterExpanding is true only during the Show call in ToggleChapter, so that the first
    /// fill doesn't fade in.
    /// </summary>
    bool isStartingGame, isChapterExpanding;

    public static ChapterUI Build(Node parent) => UiKit.BuildPage<ChapterUI>(parent, "Levels_title", static (ui, body) =>
    {
        ui.list = body.List(738, 100, spacing: CHAPTER_SIZE_SPACE);
        ui.list.Node.Fill(6, 0, 6, 0);
    });

    public override void BeforeOpen()
    {
        base.BeforeOpen();
        Node.LayOutNow();
        ScrollToLevel(Data.LocationLevelId, 0);
    }

    public override void UnLockAllButton()
    {
        base.UnLockAllButton();
        isStartingGame = false;
    }

    protected override void InitExternalData(ChapterUIData data)
    {
        expandedChapterIndex = data.MainChapterDatas.FindIndex(chapter => HasLevel(chapter, data.LocationLevelId));
        Show();
        data.ComeInCallback?.Invoke();
    }

    static bool HasLevel(MainChapterDataForUI chapter, int level) => chapter.MainLevelDataForUI.Exists(levelData => levelData.LevelId == level);

    void Show() => list.Show(Data.MainChapterDatas.Count, GetRowHeight, index =>
    {
        var (row, chapter) = (list.TakeReusableRow(ChapterItem.Build), Data.MainChapterDatas[index]);
        row.Show(chapter, Data, index == expandedChapterIndex, () => ToggleChapter(index), StartGame);
        if (index == expandedChapterIndex && isChapterExpanding) row.FadeInLevels();
        return row;
    });

    float GetRowHeight(int index) => ChapterItem.GetHeight(Data.MainChapterDatas[index], index == expandedChapterIndex);

    /// <summary>Expands or collapses a chapter. Only one is expanded at a time, and locked ones stay collapsed.</summary>
    void ToggleChapter(int index)
    {
        var chapter = Data.MainChapterDatas[index];
        // IsComeSoon is tested before the first level is read, because such an entry can have an
        // empty list of levels.
        if (list.View.IsMoving || chapter.IsComeSoon || chapter.MainLevelDataForUI[0].LevelId > Data.CurrentMaxLevel) return;
        var offset = list.View.Offset;
        expandedChapterIndex = index == expandedChapterIndex ? -1 : index;
        isChapterExpanding = true;
        Show();
        isChapterExpanding = false;
        // The new list can be shorter, so the old offset is limited to its range before the
        // scrolling starts.
        list.View.Offset = System.Numerics.Vector2.Clamp(offset, default, list.View.MaxOffset);
        // A chapter without the start level scrolls to its middle one: index 10 of 20.
        ScrollToLevel(HasLevel(chapter, Data.LocationLevelId) ? Data.LocationLevelId
            : chapter.MainLevelDataForUI[chapter.MainLevelDataForUI.Count / 2].LevelId, LOCATION_ANIMATION_TIME);
    }

    void ScrollToLevel(int level, float seconds)
    {
        var index = Data.MainChapterDatas.FindIndex(chapter => HasLevel(chapter, level));
        if (index < 0)
        {
            // The level is beyond the map: show the entry that says "coming soon".
            list.ScrollToRow(list.Count - 1);
            return;
        }
        var row = Data.MainChapterDatas[index].MainLevelDataForUI.FindIndex(levelData => levelData.LevelId == level);
        // In an expanded row the target is the level's offset as a share of the row's height, for
        // example 300 / 1200 = .25. A collapsed row uses its middle.
        list.ScrollToRow(index, .5f, index == expandedChapterIndex ? ChapterItem.GetLevelOffset(row) / GetRowHeight(index) : .5f, seconds,
            Ease.OutCubic);
    }

    void StartGame(int level)
    {
        if (isStartingGame) return;
        isStartingGame = true;
        Data.JumpLevelCallback?.Invoke(level);
    }
}
