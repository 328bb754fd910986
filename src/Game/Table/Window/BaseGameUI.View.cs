/*
 * Builds the fixed node tree of a deal's window in code and hands its pieces to the fields the
 * rest of the class works with. Build runs once per window and must finish before Init, since
 * those fields are null until then. The card table itself isn't made here: CreatePlayGround later
 * puts it into gameLayer.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class BaseGameUI
{
    protected TableBackground tableBackground = null!;
    Node gameLayer = null!;
    NormalButtonController btnAutoCollect = null!;

    GameUIMultiTimesRvLayer multiRvLayer = null!;
    SubmarineLayer submarineLayer = null!;
    GameDiamondRewardTopTipItem diamondRewardTopTipItem = null!;

    public GameUITopInfo TopInfoItem { get; private set; } = null!;

    public GameUIBonusRewardItem BonusRewardItem { get; private set; } = null!;

    public GameUIBottomBar BottomBarItem { get; private set; } = null!;

    public GameUITapToSkipItem TapToSkipItem { get; private set; } = null!;

    protected static T Build<T>(Node parent) where T : BaseGameUI, new()
    {
        var root = parent.Add(typeof(T).Name).Fill();
        var window = root.Attach<T>();
        root.Attach<Canvas>();
        root.Attach<AnimationSpeedClick>();
        window.tableBackground = TableBackground.Build(root);
        var lower = root.Add("LowerTable").Place((0.5f, 0), (0, 300), (Screen.DesignWidth, 600)).Attach<TouchArea>();
        lower.Clicked += _ => window.OnClickFullScreenBottom();
        var below = root.Add("BelowCards").Fill();
        window.gameLayer = TableScaler.Build(root);
        window.submarineLayer = SubmarineLayer.Build(below);
        // The node for the upper half is added after gameLayer and "BelowCards" before it, so this
        // layer gets a place on either side of the cards in the order of root's children. Moving
        // these calls changes that order.
        window.multiRvLayer = GameUIMultiTimesRvLayer.Build(below, root.Add("AboveCards").Fill());
        window.BuildBoosters(root);
        window.TopInfoItem = GameUITopInfo.Build(root);
        window.BonusRewardItem = GameUIBonusRewardItem.Build(root);
        window.diamondRewardTopTipItem = GameDiamondRewardTopTipItem.Build(root);
        window.BottomBarItem = GameUIBottomBar.Build(root);
        window.btnAutoCollect = BuildAutoCollectButton(root);
        window.TapToSkipItem = GameUITapToSkipItem.Build(root);
        return window;
    }

    static NormalButtonTextController BuildAutoCollectButton(Node root)
    {
        const float width = 300, height = 84;
        var button = root.Button("Game_CollectAll", ColourRole.Main, width, height);
        var node = button.Node.Place((0.5f, 0), (0, GameUIBottomBar.Height + 66), (width, height));
        node.Name = "AutoCollect";
        // The button grows from 0.4 to full size in 0.3 s, but is opaque after 0.12 s, so most of
        // the growth is visible.
        node.Animator.Add(new AnimationClip("Appear", 0.3f).Scale((0, 0.4f), (0.3f, 1, Ease.OutBack)).Alpha((0, 0), (0.12f, 1)));
        // Stays hidden until CheckAutoComplete finds that the rest can be collected.
        node.Active = false;
        return button;
    }
}
