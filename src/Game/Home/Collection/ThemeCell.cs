using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>A deck or a card back: in use, owned or still locked.</summary>
public sealed class ThemeCell : Component
{
    static readonly Clip[] states =
    [
        new Clip("Locked", 0).On("Lock").Active((0, true)), new Clip("Unlocked", 0).On("Lock").Active((0, false)),
        new Clip("Opening", 1).On("Lock").Active((0, true), (.7f, false))
            .On("Lock/Icon").Rotate((0, 0), (.1f, 14), (.2f, -14), (.3f, 10), (.4f, 0)).Scale((0, 1), (.4f, 1.2f), (.7f, 0, Ease.InBack)),
    ];

    public required Image Picture { get; init; }
    public required Node ChosenFrame { get; init; }
    public required Node Tick { get; init; }
    public required EventButtonController Button { get; init; }

    public bool IsChosen => ChosenFrame.Active;

    public static ThemeCell Build(Node parent, float width, string picture, float pictureWidth)
    {
        const float height = 200;
        var cell = parent.Box(width, height, name: "Theme");
        cell.Field(width, height);
        var chosen = cell.Box(width, height, name: "Chosen");
        chosen.Picture(Pictures.Of("gold row", HomeArt.GoldRimmedRow(120, 100)), width, height);
        var image = cell.Picture(picture, pictureWidth);
        var tick = cell.Tick(58, width / 2 - 30, -height / 2 + 32).Node;
        var closed = cell.Box(width, height, name: "Lock");
        closed.Icon(Icon.Lock, 62, width / 2 - 40, -height / 2 + 42);
        cell.Clips.Add(states).InitialState = "";
        return cell.Attach(new ThemeCell { Picture = image, ChosenFrame = chosen, Tick = tick, Button = cell.MakeTappable() });
    }

    public void Show(string picture, bool isChosen, bool isLocked, Action touched)
    {
        Picture.PictureName = picture;
        Picture.Alpha = isLocked ? .45f : 1;
        ChosenFrame.Active = isChosen;
        Tick.Active = isChosen;
        Node.Clips.Play(isLocked ? "Locked" : "Unlocked");
        Button.Init(touched);
    }
}

static class ThemeCellExtensions
{
    /// <summary>Shows all themes in a row or grid. Existing cells are reused.</summary>
    public static void Fill<TCell, TData>(this List<TCell> cells, List<TData> all, Node place, Func<Node, TCell> build, Action<TCell, TData> show)
        where TCell : Component
    {
        while (cells.Count < all.Count) cells.Add(place.World.Build(() => build(place)));
        for (var i = 0; i < all.Count; i++) show(cells[i], all[i]);
    }
}

/// <summary>A dance of the cards after a win: its picture, and either its price or whether it is chosen.</summary>
public sealed class CollectionCardAniItem : Component
{
    Image icon = null!;
    Node priceNode = null!, toggle = null!, checkMark = null!, frame = null!;
    Text priceText = null!;
    EventButtonController button = null!;
    NormalButtonTextController purchaseBtn = null!;

    public static CollectionCardAniItem Build(Node parent)
    {
        var node = parent.Box(156, 246, name: "Dance");
        var cell = node.Attach<CollectionCardAniItem>();
        cell.frame = node.Picture(Pictures.Of("gold row", HomeArt.GoldRimmedRow(120, 100)), 158, 204, 0, 20).Node;
        cell.icon = node.Picture("ui_win_ani_picture_1", 140, 179, 0, 20);
        cell.toggle = node.Picture(Pictures.Of("choice", Ui.Knob(54)), x: 46, y: -58).Node;
        cell.checkMark = cell.toggle.Tick(54, 2, 4).Node;
        cell.priceNode = node.Box(150, 56, 0, -82, "Price");
        cell.purchaseBtn = cell.priceNode.Button("", Role.Price, 150, 58).IgnoreHastyTaps();
        cell.purchaseBtn.Node.Icon(Icon.Coin, 42, -50, 1);
        cell.priceText = cell.purchaseBtn.Node.Amount("", 92, 22, 1, 30);
        cell.button = node.MakeTappable();
        return cell;
    }

    public void Show(WinAniPathConfig dance, bool isOwned, bool isChosen, Action touched, Action bought)
    {
        icon.PictureName = dance.picture;
        priceText.Value = GameUtils.GetCommaFormat(dance.Cost);
        priceNode.Active = !isOwned;
        toggle.Active = isOwned;
        checkMark.Active = isChosen;
        frame.Active = isChosen;
        button.Init(touched);
        purchaseBtn.Init(bought);
    }
}
