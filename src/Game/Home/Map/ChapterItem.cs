/*
 * Draws one chapter of the map as a bar that can be tapped, with a list of level rows that unfolds
 * below it. Build creates the bar and an empty background, and Show fills in everything from the
 * chapter's data and may be called again whenever the data or the open state changes. Rows are
 * built when a chapter first needs them and then reused. A tap on the bar runs onClick, and a tap
 * on the current level runs play with its id; the item doesn't change its own open state.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Home;

/// <summary>A chapter of the map. When it is open, its levels are listed below it.</summary>
public sealed class ChapterItem : Component
{
    const float Width = 714, CHAPTER_SIZE = 114, CHAPTER_OPEN_SIZE = 115, LEVEL_SIZE_SPACE = 59, BottomMargin = 20, FadeTime = .25f;

    readonly List<ChapterLevelItemUI> levelItems = [];
    Cell header = null!;
    Text comingSoonText = null!;
    Node background = null!, gold = null!, point = null!;
    EventButtonController button = null!;

    public static ChapterItem Build(Node parent)
    {
        var node = parent.Box(Width, CHAPTER_SIZE, name: "Chapter");
        // Hangs from the top edge, so a greater height makes it grow downwards, behind the bar and
        // then below it.
        var ground = node.Add("Levels").Place((.5f, 1), (0, 0), (Width, CHAPTER_SIZE), (.5f, 1));
        ground.SunkenPanel(Width, CHAPTER_SIZE).Fill();
        var top = node.Top(CHAPTER_SIZE, "Bar");
        var bar = top.Cell(Icon.Compass, "", "", Width, CHAPTER_SIZE);
        bar.Subtitle.Node.Y = -24;
        bar.Title.Node.Y = 18;
        var gold = bar.Node.Picture(PictureLibrary.GetOrAdd("gold row", HomeArt.GoldRimmedRow(120, 100)), Width, CHAPTER_SIZE).Node;
        // Otherwise the gold ground would cover the icon and the texts of the bar.
        gold.MoveToBack();
        var comeSoon = bar.Node.Heading("Common_coming_soon", Width - 180, size: 34, x: 40);
        var point = bar.Node.Icon(Icon.Right, 48, Width / 2 - 54).Node;
        // Only the bar is tappable, not the whole chapter, so the level rows keep their own taps.
        return node.Attach(new ChapterItem { header = bar, comingSoonText = comeSoon, background = ground, gold = gold, point = point,
            button = bar.Node.MakeTappable() });
    }

    /// <summary>
    /// An open chapter with 10 levels is 115 + 10 * 59 + 20 = 725 high, a closed one 114.
    /// </summary>
    public static float GetHeight(MainChapterDataForUI chapter, bool isOpen) =>
        isOpen ? CHAPTER_OPEN_SIZE + chapter.MainLevelDataForUI.Count * LEVEL_SIZE_SPACE + BottomMargin : CHAPTER_SIZE;

    /// <summary>The distance from the top of an open chapter to the middle of one of its levels.</summary>
    public static float GetLevelOffset(int row) => CHAPTER_OPEN_SIZE + (row + .5f) * LEVEL_SIZE_SPACE;

    /// <summary>
    /// A chapter that isn't marked as coming soon must have at least one level, in ascending order
    /// of ids, because the first and the last stand for its range.
    /// </summary>
    public void Show(MainChapterDataForUI chapter, ChapterUIData map, bool isOpen, Action onClick, Action<int> play)
    {
        Node.Height = background.Height = GetHeight(chapter, isOpen);
        var all = chapter.MainLevelDataForUI;
        // For levels 11 to 20, the chapter is locked while CurrentMaxLevel is 10 and opens at 11.
        // It is finished once MaxFinishedLevel reaches 20. IsComeSoon is checked first, so the
        // list may be empty then.
        var isLocked = chapter.IsComeSoon || all[0].LevelId > map.CurrentMaxLevel;
        var isFinished = !chapter.IsComeSoon && all[^1].LevelId <= map.MaxFinishedLevel;
        header.Title.Node.Active = !chapter.IsComeSoon;
        header.Subtitle.Node.Active = !chapter.IsComeSoon;
        comingSoonText.Node.Active = chapter.IsComeSoon;
        if (!chapter.IsComeSoon)
        {
            header.Title.SetText("Levels_chapter", chapter.ChapterId);
            header.Subtitle.SetText("Levels_range", all[0].LevelId, all[^1].LevelId);
        }
        // Later assignments win: the hourglass over the lock, and the lock over medal or compass.
        var sign = isFinished ? Icon.GoldMedal : Icon.Compass;
        if (isLocked) sign = Icon.Lock;
        if (chapter.IsComeSoon) sign = Icon.Hourglass;
        header.Icon.Picture = UiKit.GetIconPicture(sign, Palette.Sky);
        background.Active = isOpen;
        gold.Active = isOpen;
        point.Active = !isLocked;
        point.Rotation = isOpen ? -90 : 0;
        button.Init(onClick);
        button.SetButtonState(!isLocked);
        while (isOpen && levelItems.Count < all.Count) levelItems.Add(World.Build(() => ChapterLevelItemUI.Build(background)));
        // Goes through all rows built so far, not just the levels of this chapter: rows left over
        // from a longer list are hidden, and a closed chapter hides every row.
        for (var i = 0; i < levelItems.Count; i++)
        {
            levelItems[i].Node.Active = isOpen && i < all.Count;
            if (!levelItems[i].Node.Active) continue;
            // The middle of row 0 lies 115 + 29.5 = 144.5 below the top. The size comes to 686 by
            // 54, for which ChapterLevelItemUI paints its pictures, and leaves a gap of 5 between
            // rows.
            levelItems[i].Node.Place((.5f, 1), (0, -GetLevelOffset(i)), (Width - 28, LEVEL_SIZE_SPACE - 5));
            levelItems[i].Show(all[i], i, play);
        }
    }

    /// <summary>
    /// Makes the list transparent at once, then fades it in. It doesn't activate the background, so
    /// Show has to have opened the chapter for this to be seen.
    /// </summary>
    public void FadeInLevels()
    {
        var group = background.GetOrAttach<AlphaGroup>();
        group.Alpha = 0;
        group.FadeTo(1, FadeTime);
    }
}

/// <summary>A level of the map: won, the next one, or still to come.</summary>
public sealed class ChapterLevelItemUI : Component
{
    static readonly SKColor currentLevelColour = SKColors.White, otherLevelColour = new(0xFF515A7B);

    Text idText = null!;
    Image state = null!;
    Node evenRowBackground = null!, currentLevelBackground = null!;
    EventButtonController button = null!;

    public static ChapterLevelItemUI Build(Node parent)
    {
        const float width = 686, height = 54;
        var node = parent.Box(width, height, name: "Level");
        var open = node.Picture(PictureLibrary.GetOrAdd("field", WidgetArt.Row(80, 110)), width, height).Node;
        var badge = node.Picture(PictureLibrary.GetOrAdd("level now", WidgetArt.Badge(width, height, Palette.Leaf)), width, height).Node;
        // X counts from the middle of the row: 40 - 343 = -303 puts the icon's middle 40 from the
        // left edge.
        var state = node.Icon(Icon.Check, 44, 40 - width / 2);
        var id = node.Heading("", 300, size: 30, x: 226 - width / 2, align: Alignment.Left);
        return node.Attach(new ChapterLevelItemUI { idText = id, state = state, evenRowBackground = open, currentLevelBackground = badge,
            button = node.MakeTappable() });
    }

    /// <summary>
    /// Sets everything that depends on the level, since a row may have shown another one before.
    /// </summary>
    public void Show(MainLevelDataForUI level, int index, Action<int> play)
    {
        Node.Name = $"Level {level.LevelId}";
        // Gives "12: Name" for a level with a name and just "12" for one without.
        idText.Value = level.LevelName.Length > 0 ? $"{level.LevelId}: {level.LevelName}" : level.LevelId.ToString(CultureInfo.InvariantCulture);
        idText.Tint = level.CurChooseLevel ? currentLevelColour : otherLevelColour;
        var sign = level.IsFinishLevel ? Icon.Check : Icon.Lock;
        // The current level gets the play sign whether or not it is finished. Others show a check
        // if won, else a lock.
        state.Picture = UiKit.GetIconPicture(level.CurChooseLevel ? Icon.Play : sign, Palette.Leaf);
        // Stripes rows 0, 2, 4 and so on, except the current level, which has the green badge
        // instead.
        evenRowBackground.Active = index % 2 == 0 && !level.CurChooseLevel;
        currentLevelBackground.Active = level.CurChooseLevel;
        button.Init(() => play(level.LevelId));
        // Won levels can't be played again.
        button.SetButtonState(level.CurChooseLevel);
    }
}
