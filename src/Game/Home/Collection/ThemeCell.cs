/*
 * Builds and updates the cells that show decks, card backs and win animations. In both cell types
 * a static Build creates the nodes once, and Show sets what depends on the theme and the player,
 * so one cell can be shown again with other data. Fill joins such a pair of methods: it builds the
 * cells that are missing, then passes each theme to the show delegate. ThemeCell also has
 * PlayOpening, which animates the change from locked to owned.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Cell for a deck or a card back: in use, owned or still locked.</summary>
public sealed class ThemeCell : Component
{
    /// <summary>Seconds for which a lock shakes before it opens.</summary>
    const float LockShakeTime = .4f;

    /// <summary>
    /// The first two clips have no length and set a state at once. In "Opening" the icon swings and
    /// grows to 1.2 until LockShakeTime, then shrinks to nothing at .7, the moment at which the
    /// whole lock is switched off. The paths must match the node names given in Build.
    /// </summary>
    static readonly AnimationClip[] stateClips =
    [
        new AnimationClip("Locked", 0).AnimateNode("Lock").SetActive((0, true)),
        new AnimationClip("Unlocked", 0).AnimateNode("Lock").SetActive((0, false)),
        new AnimationClip("Opening", 1).AnimateNode("Lock").SetActive((0, true), (.7f, false))
            .AnimateNode("Lock/Icon").Rotate((0, 0), (.1f, 14), (.2f, -14), (.3f, 10), (LockShakeTime, 0))
            .Scale((0, 1), (LockShakeTime, 1.2f), (.7f, 0, Ease.InBack)),
    ];

    public required Image Picture { get; init; }
    public required Node SelectionFrame { get; init; }
    public required Node CheckMark { get; init; }
    public required EventButtonController Button { get; init; }

    /// <summary>
    /// Read back from the frame, so it reflects the last call of Show and means nothing before the
    /// first one.
    /// </summary>
    public bool IsChosen => SelectionFrame.Active;

    public static ThemeCell Build(Node parent, float width, string picture, float pictureWidth)
    {
        const float height = 200;
        var cell = parent.Box(width, height, name: "Theme");
        cell.RaisedPanel(width, height);
        var frame = cell.Box(width, height, name: "Chosen");
        frame.Picture(PictureLibrary.GetOrAdd("gold row", HomeArt.GoldRimmedRow(120, 100)), width, height);
        var image = cell.Picture(picture, pictureWidth);
        // Mark and lock share a corner: a width of 160 puts the mark at (50, -68) and the lock at
        // (40, -58).
        var mark = cell.CheckMark(58, width / 2 - 30, -height / 2 + 32).Node;
        var closed = cell.Box(width, height, name: "Lock");
        closed.Icon(Icon.Lock, 62, width / 2 - 40, -height / 2 + 42);
        cell.Animator.Add(stateClips).InitialClipName = "";
        return cell.Attach(new ThemeCell { Picture = image, SelectionFrame = frame, CheckMark = mark, Button = cell.MakeTappable() });
    }

    /// <summary>
    /// The click action is set for locked cells too, so the caller's action has to handle a theme
    /// that the player doesn't own.
    /// </summary>
    public void Show(string picture, bool isChosen, bool isLocked, Action onClick)
    {
        Picture.PictureName = picture;
        Picture.Alpha = isLocked ? .45f : 1;
        SelectionFrame.Active = isChosen;
        CheckMark.Active = isChosen;
        Node.Animator.Play(isLocked ? "Locked" : "Unlocked");
        Button.Init(onClick);
    }

    /// <summary>
    /// Expects a cell that was last shown as locked, with its picture at .45. The fade runs from .5
    /// to .8 seconds, and the sound plays at .4, when the shaking ends. Button and selection stay
    /// as Show left them.
    /// </summary>
    public void PlayOpening()
    {
        Node.Animator.Play("Opening");
        // The picture brightens as the lock disappears.
        Picture.FadeTo(1, .3f).Delay(.5f);
        RunAfter(LockShakeTime, static () => SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_unlock));
    }
}

static class ThemeCellExtensions
{
    /// <summary>Shows all themes in a row or grid. Existing cells are reused.</summary>
    public static void Fill<TCell, TData>(this List<TCell> cells, List<TData> themes, Node parent, Func<Node, TCell> build, Action<TCell, TData> show)
        where TCell : Component
    {
        while (cells.Count < themes.Count) cells.Add(parent.World.Build(() => build(parent)));
        // Covers old and new cells alike: with 3 cells and 5 themes, two are built first, then
        // cell i shows theme i for all five.
        for (var i = 0; i < themes.Count; i++) show(cells[i], themes[i]);
    }
}

/// <summary>List entry for a win animation: its picture, and either its price or whether it is selected.</summary>
public sealed class CollectionCardAniItem : Component
{
    /// <summary>
    /// Build fills these fields right after attaching the component, so an item has to be created
    /// through Build before Show can use it.
    /// </summary>
    Image icon = null!;
    Node priceNode = null!, toggle = null!, checkMark = null!, frame = null!;
    Text priceText = null!;
    EventButtonController button = null!;
    NormalButtonTextController purchaseBtn = null!;

    public static CollectionCardAniItem Build(Node parent)
    {
        var node = parent.Box(156, 246, name: "Dance");
        var cell = node.Attach<CollectionCardAniItem>();
        cell.frame = node.Picture(PictureLibrary.GetOrAdd("gold row", HomeArt.GoldRimmedRow(120, 100)), 158, 204, 0, 20).Node;
        cell.icon = node.Picture("ui_win_ani_picture_1", 140, 179, 0, 20);
        cell.toggle = node.Picture(PictureLibrary.GetOrAdd("choice", WidgetArt.Knob(54)), x: 46, y: -58).Node;
        cell.checkMark = cell.toggle.CheckMark(54, 2, 4).Node;
        cell.priceNode = node.Box(150, 56, 0, -82, "Price");
        cell.purchaseBtn = cell.priceNode.Button("", ColourRole.Price, 150, 58).IgnoreAccidentalTaps();
        cell.purchaseBtn.Node.Icon(Icon.Coin, 42, -50, 1);
        cell.priceText = cell.purchaseBtn.Node.Amount("", 92, 22, 1, 30);
        cell.button = node.MakeTappable();
        return cell;
    }

    /// <summary>
    /// Price and toggle exclude each other through isOwned. The check mark is a child of the toggle
    /// and so appears only on an owned entry, while the frame follows isChosen alone.
    /// </summary>
    public void Show(WinAniPathConfig winAnimation, bool isOwned, bool isChosen, Action onClick, Action onBuy)
    {
        icon.PictureName = winAnimation.picture;
        priceText.Value = $"{winAnimation.Cost}";
        priceNode.Active = !isOwned;
        toggle.Active = isOwned;
        checkMark.Active = isChosen;
        frame.Active = isChosen;
        button.Init(onClick);
        button.SetButtonState(isOwned);
        purchaseBtn.Init(onBuy);
    }
}
