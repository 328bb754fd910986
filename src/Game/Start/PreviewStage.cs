using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game;

/// <summary>The window system alone before a quiet picture: the ground on which previews stand.</summary>
public static class PreviewStage
{
    /// <summary>A preview of a window with sample data.</summary>
    public static Action<World> Of(GameViewConfigEnum view, Func<object?> data) => world =>
    {
        SetUp(world);
        KvUIMgr.Instance!.Show(view, data());
    };

    /// <summary>A preview of anything else.</summary>
    public static Action<World> Of(Action<World> show) => world =>
    {
        SetUp(world);
        show(world);
    };

    static void SetUp(World world)
    {
        ConfigManager.LoadAllConfig();
        FeatureConfigMgr.LoadDictData(false);
        ItemConfigMgr.Init();
        TextConfigManager.Init();
        Templates.AddTo(world.Assets);
        world.Renderer.Backdrop = Pictures.Get("ui_background_01");
        var ground = world.Root.Add("Ground").Place(0, 0, 770, 1680).Attach<Image>();
        (ground.PictureName, ground.Touch) = ("ui_background_01", false);
        ground.Node.Attach<ScreenAdaptObject>();
        KvUIMgr.Init();
    }
}
