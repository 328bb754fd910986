/*
 * Puts advertising and logging controls on the developers' panel. DevOption.ListAll finds the
 * members by their DevPanelOption attribute, so a public member with that attribute becomes a line
 * of the panel without further registration. The properties pass reads and writes on to
 * BackDoorCtrl, the video service or the animations, and Logs is the one value kept here. The
 * panel reads a property again when it shows its row, and the methods run when their button is
 * pressed.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Debug;

// Options for videos, reports and logs.
partial class DevOptions
{
    [DevPanelOption(cat_ads, "测试包中使用正式广告Key", "Use the real keys for videos", 50002)]
    public bool IsUseReleaseAdsKeyInDebug { get => Door.IsUseReleaseAdsKeyInDebug; set => Door.IsUseReleaseAdsKeyInDebug = value; }

    [DevPanelOption(cat_ads, "当作\"测试设备\"(TreatAsTestDevice 加到广告列表中有效)", "Count as a test device", 50003)]
    public bool IsTreatAsTestDevice { get => Door.IsTreatAsTestDevice; set => Door.IsTreatAsTestDevice = value; }

    /// <summary>
    /// An int with the range 0 to 1 counts as a switch in DevOption, which sends "1" or "0". The
    /// getter has to return 1 for the switch to show as on.
    /// </summary>
    [DevPanelOption(cat_ads, "是否强制隐藏Banner", "Hide the banner", 50006, Min = 0, Max = 1)]
    public int IsBannerForceHide { get => Door.GetIsBannerForceHide() ? 1 : 0; set => Door.SetIsBannerForceHide(value == 1); }

    /// <summary>
    /// DevOption.Set clamps before it calls the setter: 25 is stored as 10, and 0 as 1.
    /// </summary>
    [DevPanelOption(cat_ads, "广告变现收入数据翻倍", "Multiply the reported revenue", 50007, Min = 1, Max = 10)]
    public int AdsRevenueTimes { get => Door.AdsRevenueTimes; set => Door.AdsRevenueTimes = value; }

    [DevPanelOption(cat_ads, "启动广告检查器", "Open the inspector of videos", 50008)]
    public void OpenAdInspector() => PlatformManager.Instance.OpenAdInspector();

    /// <summary>
    /// The status goes to the log. The tick in the panel's message means just that this call
    /// returned without an exception.
    /// </summary>
    [DevPanelOption(cat_ads, "观看视频", "Watch a video", 50010)]
    public void WatchVideo() =>
        GameViewController.Instance.ShowRewardVideoAd(RVAdsSourceType.rv_ingame, static status => Debugger.LogDWarning($"Video: {status}"));

    /// <summary>
    /// Without a setter the panel shows this as plain text. The text is read when the row is shown,
    /// so it doesn't follow a change that happens in between.
    /// </summary>
    [DevPanelOption(cat_ads, "视频已就绪", "A video is ready", 50011)]
    public bool IsVideoReady => Videos.IsReady;

    [DevPanelOption(cat_ads, "视频长度(秒)", "Length of a video, seconds", 50012, Min = .5, Max = 60)]
    public float VideoSeconds { get => Videos.VideoSeconds; set => Videos.VideoSeconds = value; }

    [DevPanelOption(cat_ads, "视频加载时间(秒)", "Loading time of a video, seconds", 50013, Min = 0, Max = 60)]
    public float VideoLoadingTime { get => Videos.LoadingTime; set => Videos.LoadingTime = value; }

    [DevPanelOption(cat_ads, "下次视频加载失败", "The next video doesn't load", 50014)]
    public bool FailNextVideoLoad { get => Videos.FailsNextLoad; set => Videos.FailsNextLoad = value; }

    [DevPanelOption(cat_ads, "下次视频播放失败", "The next video breaks off", 50015)]
    public bool FailNextVideo { get => Videos.FailsNextDisplay; set => Videos.FailsNextDisplay = value; }

    [DevPanelOption(cat_ads, "视频收入(美元)", "Revenue of a video, dollars", 50016, Min = 0, Max = 10)]
    public float VideoRevenue { get => Videos.Revenue; set => Videos.Revenue = value; }

    /// <summary>
    /// Entering text changes no logging by itself: the two buttons below read it when they are
    /// pressed. Several tags are separated by commas.
    /// </summary>
    [DevPanelOption(cat_log, "输入要操作的log标签：", "Tag of log lines", 60001)]
    public string Logs { get; set; } = "";

    [DevPanelOption(cat_log, "开启以上类型log", "Write lines with this tag", 60002)]
    public void EnableLog() => Debugger.SetLogEnable(LogTags, true);

    [DevPanelOption(cat_log, "关闭以上类型log", "Stop writing lines with this tag", 60003)]
    public void DisableLog() => Debugger.SetLogEnable(LogTags, false);

    [DevPanelOption(cat_log, "忽略设备白名单", "Ignore the list of developers' machines", 60004, Min = 0, Max = 1)]
    public int IgnoreWhiteList { get => Door.IgnoreDeviceWhiteList ? 1 : 0; set => Door.IgnoreDeviceWhiteList = value == 1; }

    [DevPanelOption(cat_log, "打开动画库的log", "Log all animations", 60005)]
    public bool ShowTweenLog { get => World.Current.Animations.LogsTweens; set => World.Current.Animations.LogsTweens = value; }

    [DevPanelOption(cat_log, "打印BuildInfo", "Log how the game was built", 60006)]
    public void PrintBuildInfo() => BuildInfoMgr.PrintBuildInfo();

    [DevPanelOption(cat_log, "打印OtaInfo", "Log the later settings", 60007)]
    public void PrintOtaInfo()
    {
        var state = root.FeatureConfigOtaMgr.GetCurrentOtaStateData();
        Debugger.LogDWarning($"otaVersionCode:{state.otaVerCode}, available:{state.isClientSupport}");
    }

    /// <summary>
    /// Looked up at each access, so the options follow World.Current if it changes.
    /// </summary>
    static HouseAdMediation Videos => World.Current.GetService<HouseAdMediation>();

    /// <summary>
    /// "net, ui,,ads" gives "net", "ui" and "ads". Entries are trimmed before empty ones are
    /// dropped, so text made of commas and spaces gives an empty array.
    /// </summary>
    string[] LogTags => Logs.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
