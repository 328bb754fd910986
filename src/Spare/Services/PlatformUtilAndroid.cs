namespace Coralby.Game.Services;

/// <summary>The static operations of an Android program's own classes.</summary>
public interface IAndroidClasses
{
    /// <summary>Calls a static method. The current activity is passed before the arguments if the method wants it.</summary>
    object? Call(string type, string method, params object[] arguments);
}

/// <summary>The names of the classes in a phone's native library, by what they do.</summary>
/// <param name="NotificationMethod">The method that tells whether notifications may be shown.</param>
public sealed record AndroidClassNames(string Shock, string Settings, string Screen, string Dialog, string NotificationMethod);

/// <summary>The functions of a phone. No build for desktops uses them.</summary>
public class PlatformUtilAndroid(IAndroidClasses classes, AndroidClassNames classNames)
{
    const int STREAM_MUSIC = 3, LastVersionWithoutAmplitude = 25;

    public PlatformUtilAndroid(IAndroidClasses classes)
        : this(classes, new("com.korvane.tessel.Utils", "com.korvane.tessel.Utils", "com.korvane.tessel.ScreenInfo", "com.korvane.tessel.InfoDialog",
            "IsNotificationEnable0"))
    {
    }

    /// <summary>Milliseconds of a short vibration.</summary>
    public long ShockTime { get; set; } = 10;

    /// <summary>The music's volume in percent.</summary>
    public int GetSystemVolume()
    {
        return (int)Math.Round(100.0 * CallAudioManager("getStreamVolume") / CallAudioManager("getStreamMaxVolume"));

        int CallAudioManager(string method) => (int)classes.Call("android.media.AudioManager", method, STREAM_MUSIC)!;
    }

    /// <summary>One short vibration.</summary>
    public void StartShock()
    {
        const int power = 100;
        if ((int)classes.Call(classNames.Shock, "GetAndroidVersion")! > LastVersionWithoutAmplitude)
            classes.Call(classNames.Shock, "CreateOneShot", ShockTime, power);
        else StartShock([10, ShockTime], -1);
    }

    public void StartShock(long[] pattern, int index) => classes.Call(classNames.Shock, "StartShock", pattern, index);
    public void StopShock() => classes.Call(classNames.Shock, "StopShock");
    public bool AndroidNetworkState0() => classes.Call(classNames.Settings, "GetNetworkState") is true;
    public bool GetNetworkPermissionState() => classes.Call(classNames.Settings, "isNetworkConnected") is true;
    public bool CheckNotificationState() => classes.Call(classNames.Settings, classNames.NotificationMethod) is true;
    public void TryToNotificationSettings() => classes.Call(classNames.Settings, "OpenPush");
    public void ToNotificationSetting0() => classes.Call(classNames.Settings, "ToNotificationSetting");
    public int GetHeight() => (int)classes.Call(classNames.Screen, "getScreentHeight")!;

    // Fixed values: the phone isn't asked.
    public bool GetNotificationPermissionState() => false;
    public bool CheckReviewInApp() => false;
    public bool IsNetworkReachable() => true;
    public bool IsExistNetwork() => true;

    /// <summary>The texts: title, message, three labels and two addresses.</summary>
    public void ShowTermsAlertDialog(params string[] texts) =>
        classes.Call(classNames.Dialog, "OpenAlertDialogForHtml", [.. texts, "_NativeMessageTarget"]);

    public void CloseTermsAlertDialog() => classes.Call(classNames.Dialog, "CloseAllAlertDialog");
}
