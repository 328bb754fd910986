namespace Coralby.Game.Services;

/// <summary>Calls static methods of an Android program's own classes.</summary>
public interface IAndroidBridge
{
    /// <summary>Calls a method. If it needs the current activity, passes that before the arguments.</summary>
    object? CallStaticMethod(string type, string method, params object[] arguments);
}

/// <summary>Names of the Android classes that provide the phone's functions.</summary>
/// <param name="NotificationMethod">The method that tells whether notifications may be shown.</param>
public sealed record AndroidClassNames(string Vibration, string Settings, string Screen, string Dialog, string NotificationMethod);

/// <summary>Phone functions. Desktop builds don't use them.</summary>
public class PlatformUtilAndroid(IAndroidBridge bridge, AndroidClassNames classNames)
{
    const int STREAM_MUSIC = 3, LastAndroidWithoutVibrationStrength = 25;

    public PlatformUtilAndroid(IAndroidBridge bridge)
        : this(bridge, new("com.korvane.tessel.Utils", "com.korvane.tessel.Utils", "com.korvane.tessel.ScreenInfo", "com.korvane.tessel.InfoDialog",
            "IsNotificationEnable0"))
    {
    }

    /// <summary>Duration of a short vibration, in milliseconds.</summary>
    public long ShockTime { get; set; } = 10;

    /// <summary>Returns the music's volume in percent.</summary>
    public int GetSystemVolume()
    {
        return (int)Math.Round(100.0 * CallAudioManager("getStreamVolume") / CallAudioManager("getStreamMaxVolume"));

        int CallAudioManager(string method) => (int)bridge.CallStaticMethod("android.media.AudioManager", method, STREAM_MUSIC)!;
    }

    /// <summary>Vibrates once, briefly.</summary>
    public void StartShock()
    {
        const int power = 100;
        if ((int)bridge.CallStaticMethod(classNames.Vibration, "GetAndroidVersion")! > LastAndroidWithoutVibrationStrength)
            bridge.CallStaticMethod(classNames.Vibration, "CreateOneShot", ShockTime, power);
        else StartShock([10, ShockTime], -1);
    }

    public void StartShock(long[] pattern, int index) => bridge.CallStaticMethod(classNames.Vibration, "StartShock", pattern, index);
    public void StopShock() => bridge.CallStaticMethod(classNames.Vibration, "StopShock");
    public bool AndroidNetworkState0() => bridge.CallStaticMethod(classNames.Settings, "GetNetworkState") is true;
    public bool GetNetworkPermissionState() => bridge.CallStaticMethod(classNames.Settings, "isNetworkConnected") is true;
    public bool CheckNotificationState() => bridge.CallStaticMethod(classNames.Settings, classNames.NotificationMethod) is true;
    public void TryToNotificationSettings() => bridge.CallStaticMethod(classNames.Settings, "OpenPush");
    public void ToNotificationSetting0() => bridge.CallStaticMethod(classNames.Settings, "ToNotificationSetting");
    public int GetHeight() => (int)bridge.CallStaticMethod(classNames.Screen, "getScreentHeight")!;

    // Fixed values: the phone isn't queried.
    public bool GetNotificationPermissionState() => false;
    public bool CheckReviewInApp() => false;
    public bool IsNetworkReachable() => true;
    public bool IsExistNetwork() => true;

    /// <param name="texts">Title, message, button label, the labels of two links, and their addresses.</param>
    public void ShowTermsAlertDialog(params string[] texts) =>
        bridge.CallStaticMethod(classNames.Dialog, "OpenAlertDialogForHtml", [.. texts, "_NativeMessageTarget"]);

    public void CloseTermsAlertDialog() => bridge.CallStaticMethod(classNames.Dialog, "CloseAllAlertDialog");
}
