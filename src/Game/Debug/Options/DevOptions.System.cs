/*
 * Controls what surrounds the game: its clock, speed, window, language and test group, and ways to
 * make it fail on purpose. The getters ask World.Current or a controller, so the panel shows live
 * values; only the window's width and height are held here until SetResolution uses them. The
 * options that change the time share MoveClock.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;

namespace Coralby.Game.Debug;

// Options for the program, its clock and its window.
partial class DevOptions
{
    [DevPanelOption(cat_others, "测试图片推送", "Try a reminder with a picture", 90001)]
    public void TestPictureNotification() => root.NotificationCtrl.TestSendPictureNotification();

    /// <summary>
    /// The existence of the FpsTool component is the state, so no flag has to be kept in step with
    /// it.
    /// </summary>
    [DevPanelOption(cat_others, "是否显示Fps", "Show frames a second", 90002)]
    public bool ShowFps { get => GameViewController.Instance.Node.Get<FpsTool>() != null; set => GameViewController.Instance.BD_ShowFPs(value); }

    /// <summary>
    /// A press flips the present state, so a second press brings the usual background back.
    /// </summary>
    [DevPanelOption(cat_others, "设置纯色背景", "Plain background", 90003)]
    public void SetGreenBg() => Door.SetIsGreenBgForVideoRecord(!Door.GetIsGreenBgForVideoRecord());

    [DevPanelOption(cat_others, "清除所有事件发生标记", "Forget what was shown once", 90004)]
    public void ClearAllMark() => Door.ClearAllMark();

    [DevPanelOption(cat_others, "游戏速度", "Speed of the game", 90005, Min = .2, Max = 5)]
    public float TimeSpeed { get => World.Current.TimeScale; set => World.Current.TimeScale = value; }

    /// <summary>The local time, as the game sees it.</summary>
    [DevPanelOption(cat_sys, "时间", "Time", 100030)]
    public string Clock => TimeUtil.GetDateTimeFullString(World.Current.Clock.Local);

    [DevPanelOption(cat_sys, "时间 +1小时", "1 hour on", 100031)]
    public void AddHour() => MoveClock(hours: 1);

    [DevPanelOption(cat_sys, "时间 +1天", "1 day on", 100032)]
    public void AddDay() => MoveClock(hours: 24);

    [DevPanelOption(cat_sys, "时间 +7天", "7 days on", 100033)]
    public void AddWeek() => MoveClock(hours: 7 * 24);

    [DevPanelOption(cat_sys, "时间 -1天", "1 day back", 100034)]
    public void BackOneDay() => MoveClock(hours: -24);

    [DevPanelOption(cat_sys, "Quality质量控制", "Sharpness of pictures, 0 to 3", 100001)]
    public int QualityLevel { get => World.Current.Renderer.QualityLevel; set => World.Current.Renderer.QualityLevel = value; }

    /// <summary>
    /// Starts at 750, whatever the window's present width; nothing happens until SetResolution
    /// sends width and height together.
    /// </summary>
    [DevPanelOption(cat_sys, "设置分辨率宽", "Width of the window", 100002)]
    public int screenWidth { get; set; } = 750;

    [DevPanelOption(cat_sys, "设置分辨率高", "Height of the window", 100003)]
    public int screenHeight { get; set; } = 1334;

    [DevPanelOption(cat_sys, "设置分辨率控制", "Take over the size", 100004)]
    public void SetResolution() => World.Current.Screen.RequestResize(screenWidth, screenHeight);

    [DevPanelOption(cat_sys, "发出内存警告", "Say that memory runs low", 100005)]
    public void SendLowMemory() => World.Current.Lifecycle.SendLowMemory();

    /// <summary>
    /// Leaves through whoever called the option, so it shows how the program handles an exception
    /// that an option doesn't catch.
    /// </summary>
    [DevPanelOption(cat_sys, "抛个异常", "Throw an exception", 100007)]
    public void ThrowException() => throw new InvalidOperationException("this is a test exception");

    [DevPanelOption(cat_sys, "crash AccessViolation", "End the program", 100008)]
    public void ForceCrashAccessViolation()
    {
        // Belongs to the operating system. An address near 0 wouldn't do: reading that only throws an exception.
        const nint forbiddenAddress = -4096;
        // The value read is dropped; the access itself is the point.
        System.Runtime.InteropServices.Marshal.ReadInt32(forbiddenAddress);
    }

    /// <summary>
    /// An orderly end, unlike the FailFast options below: ProcessExit handlers still run, and the
    /// number is the exit code.
    /// </summary>
    [DevPanelOption(cat_sys, "crash Abort", "End the program", 100009)]
    public void ForceCrashAccessAbort() => Environment.Exit(134);

    /// <summary>
    /// FailFast ends the process at once, without running finally blocks, and reports the message.
    /// The next option differs only in that text.
    /// </summary>
    [DevPanelOption(cat_sys, "crash FatalError", "End the program", 100010)]
    public void ForceCrashFatalError() => Environment.FailFast("This end was asked for in the developers' panel.");

    [DevPanelOption(cat_sys, "crash PureVirtualFunction", "End the program", 100011)]
    public void ForceCrashPureVirtualFunction() => Environment.FailFast("This end was asked for in the developers' panel, as if a function were missing.");

    [DevPanelOption(cat_sys, "设置语言(en fr de es pt it jp kr)", "Language, in this order from 0", 100018, Min = 0, Max = 7)]
    public int LocalizationType
    {
        get => (int)root.PlayerSettingCtrl.LocalizationType;
        set
        {
            // Choosing the language already in use sends no message, which spares the listeners
            // needless work.
            if (value == LocalizationType) return;
            // Set before the broadcast, so that listeners read the new language. The cast isn't
            // checked, so the order in the label must match the enum's values.
            root.PlayerSettingCtrl.LocalizationType = (LocalizationType)value;
            GameMain.Event.Broadcast(MessageEventName.LOCALIZATION_EXCHNAGE);
        }
    }

    [DevPanelOption(cat_sys, "输入设备分组(1,2,3,4)", "Group of this machine", 100020, Min = 1, Max = 4)]
    public int UserGroup { get => root.AbTestCtrl.GetDeviceGroupId(); set => Door.SetGroupId(value); }

    [DevPanelOption(cat_sys, "设备识别号", "Id of this machine", 100021)]
    public string DeviceUniqueIdentifier => World.Current.Device.InstallId;

    [DevPanelOption(cat_sys, "ABTest1000逻辑分组", "Group in test 1000", 100022)]
    public int ABTest1000LogicGroup => root.AbTestCtrl.GetConfigSeedLogicGroup();

    [DevPanelOption(cat_sys, "ABTest1001逻辑分组", "Group in test 1001", 100023)]
    public int ABTest1001LogicGroup => root.AbTestCtrl.GetCardArrayLogicGroup();

    /// <summary>
    /// Starts from the game's own UTC time, not the machine's, so steps add up: AddDay twice moves
    /// the clock 48 hours. Counting in UTC hours also means that the local time of day can shift by
    /// an hour where daylight saving begins or ends.
    /// </summary>
    static void MoveClock(int hours) => World.Current.Clock.StartAt(World.Current.Clock.Utc.AddHours(hours));
}
