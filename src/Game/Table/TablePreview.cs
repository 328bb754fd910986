using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Table;

/// <summary>The card table alone: each won deal is followed by the next.</summary>
public static class TablePreview
{
    public static void Open(World world) => Open(world, new FreePlay(), new() { levelID = 1 });

    public static void Open(World world, ILevelPlay play, MainGameUIData data)
    {
        ConfigManager.LoadAllConfig();
        SolitaireArtConfigMgr.LoadDictData(false);
        FeatureConfigMgr.LoadDictData(false);
        TextConfigManager.Init();
        Templates.AddTo(world.Assets);
        var sea = world.Root.Add("Sea").Attach<Image>();
        sea.Touch = false;
        FillWindow();
        world.Screen.Resized += FillWindow;
        KvUIMgr.Init();

        data.MainLevelPlayCtrl = play;
        data.cardBackConfig = ConfigManager.GetCardBackSourceConfigData()[0];
        data.cardFrontConfig = ConfigManager.GetCardDeckConfigData()[0];
        data.GetNextWinAniPathId = () => 50001;
        data.ShowMainCompleteUI = () =>
        {
            data.levelID++;
            Show();
        };
        Show();

        void Show() => KvUIMgr.Instance!.Show(GameViewConfigEnum.MainGameUI, data);

        void FillWindow()
        {
            var (width, height) = (world.Screen.WindowSize.X, world.Screen.Size.Y);
            sea.Picture = Pictures.Of(FormattableString.Invariant($"table sea {width} {height}"), Scene.Background(1, width, height));
            sea.UseNativeSize();
        }
    }
}
