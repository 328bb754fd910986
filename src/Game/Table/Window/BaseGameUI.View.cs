using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Table;

partial class BaseGameUI
{
    PlaygroundLayer playground = null!;
    GameUITopInfo topInfoItem = null!;
    GameUIBottomBar bottomBarItem = null!;
    GameUITapToSkipItem tapToSkipItem = null!;
    NormalButtonController btnAutoCollect = null!;

    protected static T Build<T>(Node parent) where T : BaseGameUI, new()
    {
        var root = parent.Add(typeof(T).Name).Fill();
        var window = root.Attach<T>();
        root.Attach<Canvas>();
        var ground = root.Add("LowerTable").Place((0.5f, 0), (0, 300), (Screen.DesignWidth, 600)).Attach<TouchArea>();
        ground.Clicked += _ => window.OnClickFullScreenBottom();
        window.playground = PlaygroundLayer.Build(root);
        window.topInfoItem = GameUITopInfo.Build(root);
        window.bottomBarItem = GameUIBottomBar.Build(root);
        window.btnAutoCollect = BuildAutoCollect(root);
        window.tapToSkipItem = GameUITapToSkipItem.Build(root);
        return window;
    }

    static NormalButtonController BuildAutoCollect(Node root)
    {
        const float width = 300, height = 84;
        var node = root.Add("AutoCollect").Place((0.5f, 0), (0, GameUIBottomBar.Height + 66), (width, height));
        TableWidgets.AddPicture(node, Pictures.Of("table button collect", Ui.Button(width, height, Palette.Leaf)), takesTouch: true);
        var text = TableWidgets.AddText(node.Add("Text").Fill(18, 6, 18, 0), 36, SKColors.White, 18);
        (text.Weight, text.Look) = (Weight.Black, TextLook.Outlined(Ui.Outline(Palette.Leaf)));
        text.Say("Game_CollectAll");
        node.Clips.Add(new Clip("Appear", 0.3f).Scale((0, 0.4f), (0.3f, 1, Ease.OutBack)).Alpha((0, 0), (0.12f, 1)));
        node.Active = false;
        return node.Attach<NormalButtonController>();
    }
}
