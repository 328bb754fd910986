namespace Coralby.Game.Services;

/// <summary>The static operations of an Android program's own classes.</summary>
public interface IAndroidClasses
{
    /// <summary>The arguments follow the present activity, where the operation wants it.</summary>
    object? Call(string type, string method, params object[] arguments);
}

/// <summary>What a phone can do for the game. No build for desktops uses it.</summary>
public sealed class PlatformUtilAndroid(IAndroidClasses classes)
{
    const string Utils = "com.korvane.tessel.Utils", ScreenInfo = "com.korvane.tessel.ScreenInfo", InfoDialog = "com.korvane.tessel.InfoDialog";
    const int STREAM_MUSIC = 3, LastVersionWithoutStrength = 25;

    /// <summary>Milliseconds of a short vibration.</summary>
    public long ShockTime { get; set; } = 10;

    /// <summary>The music's volume in percent.</summary>
    public int GetSystemVolume()
    {
        return (int)Math.Round(100.0 * Ask("getStreamVolume") / Ask("getStreamMaxVolume"));

        int Ask(string method) => (int)classes.Call("android.media.AudioManager", method, STREAM_MUSIC)!;
    }

    /// <summary>One short vibration.</summary>
    public void StartShock()
    {
        const int power = 100;
        if ((int)classes.Call(Utils, "GetAndroidVersion")! > LastVersionWithoutStrength) classes.Call(Utils, "CreateOneShot", ShockTime, power);
        else StartShock([10, ShockTime], -1);
    }

    public void StartShock(long[] pattern, int index) => classes.Call(Utils, "StartShock", pattern, index);
    public void StopShock() => classes.Call(Utils, "StopShock");
    public bool GetNetworkPermissionState() => classes.Call(Utils, "isNetworkConnected") is true;
    public bool CheckNotificationState() => classes.Call(Utils, "IsNotificationEnable0") is true;
    public void TryToNotificationSettings() => classes.Call(Utils, "OpenPush");
    public int GetHeight() => (int)classes.Call(ScreenInfo, "getScreentHeight")!;
    public void CloseTermsAlertDialog() => classes.Call(InfoDialog, "CloseAllAlertDialog");
}
