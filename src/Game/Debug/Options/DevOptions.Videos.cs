using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Debug;

// Videos, and what is reported and logged.
partial class DevOptions
{
    [Option(cat_ads, "测试包中使用正式广告Key", 50002)]
    public bool IsUseReleaseAdsKeyInDebug { get => Door.IsUseReleaseAdsKeyInDebug; set => Door.IsUseReleaseAdsKeyInDebug = value; }

    [Option(cat_ads, "当作\"测试设备\"(TreatAsTestDevice 加到广告列表中有效)", 50003)]
    public bool IsTreatAsTestDevice { get => Door.IsTreatAsTestDevice; set => Door.IsTreatAsTestDevice = value; }

    [Option(cat_ads, "是否强制隐藏Banner", 50006, Min = 0, Max = 1)]
    public int IsBannerForceHide { get => Door.GetIsBannerForceHide() ? 1 : 0; set => Door.SetIsBannerForceHide(value == 1); }

    [Option(cat_ads, "广告变现收入数据翻倍", 50007, Min = 1, Max = 10)]
    public int AdsRevenueTimes { get => Door.AdsRevenueTimes; set => Door.AdsRevenueTimes = value; }

    [Option(cat_ads, "启动广告检查器", 50008)]
    public void OpenAdInspector() => PlatformManager.Instance.OpenAdInspector();

    [Option(cat_ads, "观看视频", 50010)]
    public void WatchVideo() =>
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.rv_ingame, static status => Debugger.LogDWarning($"Video: {status}"));

    [Option(cat_ads, "视频已就绪", 50011)]
    public bool IsVideoReady => House.IsReady;

    [Option(cat_ads, "视频长度(秒)", 50012, Min = .5, Max = 60)]
    public float VideoSeconds { get => House.Seconds; set => House.Seconds = value; }

    [Option(cat_ads, "视频加载时间(秒)", 50013, Min = 0, Max = 60)]
    public float VideoLoadingTime { get => House.LoadingTime; set => House.LoadingTime = value; }

    [Option(cat_ads, "下次视频加载失败", 50014)]
    public bool FailNextVideoLoad { get => House.FailsNextLoad; set => House.FailsNextLoad = value; }

    [Option(cat_ads, "下次视频播放失败", 50015)]
    public bool FailNextVideo { get => House.FailsNextShow; set => House.FailsNextShow = value; }

    [Option(cat_ads, "视频收入(美元)", 50016, Min = 0, Max = 10)]
    public float VideoRevenue { get => House.Revenue; set => House.Revenue = value; }

    [Option(cat_log, "输入要操作的log标签：", 60001)]
    public string Logs { get; set; } = "";

    [Option(cat_log, "开启以上类型log", 60002)]
    public void EnableLog() => Debugger.SetLogEnable(LogTags, true);

    [Option(cat_log, "关闭以上类型log", 60003)]
    public void DisableLog() => Debugger.SetLogEnable(LogTags, false);

    [Option(cat_log, "忽略设备白名单", 60004, Min = 0, Max = 1)]
    public int IgnoreWhiteList { get => Door.IgnoreDeviceWhiteList ? 1 : 0; set => Door.IgnoreDeviceWhiteList = value == 1; }

    [Option(cat_log, "打印BuildInfo", 60006)]
    public void PrintBuildInfo() => BuildInfoMgr.PrintBuildInfo();

    [Option(cat_log, "打印OtaInfo", 60007)]
    public void PrintOtaInfo()
    {
        var state = root.FeatureConfigOtaMgr.GetCurrentOtaStateData();
        Debugger.LogDWarning($"otaVersionCode:{state.otaVerCode}, available:{state.isClientSupport}");
    }

    static HouseVideos House => World.Current.Service<HouseVideos>();

    string[] LogTags => Logs.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
