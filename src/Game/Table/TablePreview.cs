/*
 * Opens the main game window on a preview stage with the first card back, the first card front and
 * a fixed win path. The window's completion callback closes the loop by raising the level and
 * showing the window again.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Shows only the card table. Each won deal is followed by the next.</summary>
public static class TablePreview
{
    public static void Open(World world) => Open(world, new StandaloneDeal(), new() { levelID = 1 });

    public static void Open(World world, IPlayableLevel level, MainGameUIData data) => PreviewStage.CreatePreview(_ =>
    {
        SolitaireArtConfigMgr.LoadDictData(false);
        data.MainLevelPlayCtrl = level;
        data.cardBackConfig = ConfigManager.GetCardBackSourceConfigData()[0];
        data.cardFrontConfig = ConfigManager.GetCardDeckConfigData()[0];
        data.GetNextWinAniPathId = static () => 50001;
        data.ShowMainCompleteUI = _ =>
        {
            // Raised before Show, which passes the same data; in a StandaloneDeal it becomes the
            // next seed.
            data.levelID++;
            Show();
        };
        Show();

        void Show() => KvUIMgr.Instance!.Show(GameViewConfigEnum.MainGameUI, data);
    })(world);
}
