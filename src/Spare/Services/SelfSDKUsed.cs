using Coralby.Game.Common;

namespace Coralby.Game.Services;

/// <summary>A phone with an older native library, in which the same classes have other names.</summary>
public sealed class SelfSDKUsed(IAndroidBridge bridge) : PlatformUtilAndroid(bridge, new("com.korvane.nativetoollibrary.NativeTool",
    "com.korvane.mynativetool.MyNativeTool", "com.example.myjar.ScreenInfo", "com.korvane.mynativetool.SelfAlertDialog", "IsNotificationEnable"))
{
    /// <summary>Compares only the first two numbers of the versions.</summary>
    public int CompareVersion(string a, string b) => ToolString.CompareVersion(a, b);

    // Fixed values: Android phones don't have these properties.
    public int GetiOSSystemVolume() => -2;
    public int GetIdfaAuthorState() => -1;
    public bool DevicesMoreThanIphone6s() => false;
    public bool IosVersionMoreThan9() => false;
    public bool FB_IOSFBAdvertiserTrackingEnabled() => true;
}
