using Coralby.Game.Common;

namespace Coralby.Game.Services;

/// <summary>What a phone with the older native tools can do. They have other names for the same things.</summary>
public sealed class SelfSDKUsed(IAndroidClasses classes) : PlatformUtilAndroid(classes, new("com.korvane.nativetoollibrary.NativeTool",
    "com.korvane.mynativetool.MyNativeTool", "com.example.myjar.ScreenInfo", "com.korvane.mynativetool.SelfAlertDialog", "IsNotificationEnable"))
{
    /// <summary>Only the first two numbers count.</summary>
    public int CompareVersion(string a, string b) => ToolString.CompareVersion(a, b);

    // What only phones of another make could tell.
    public int GetiOSSystemVolume() => -2;
    public int GetIdfaAuthorState() => -1;
    public bool DevicesMoreThanIphone6s() => false;
    public bool IosVersionMoreThan9() => false;
    public bool FB_IOSFBAdvertiserTrackingEnabled() => true;
}
