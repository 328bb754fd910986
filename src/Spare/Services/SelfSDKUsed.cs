namespace Coralby.Game.Services;

/// <summary>What a phone with the older native tools can do. They have other names for the same things.</summary>
public sealed class SelfSDKUsed(IAndroidClasses classes) : PlatformUtilAndroid(classes, new("com.korvane.nativetoollibrary.NativeTool",
    "com.korvane.mynativetool.MyNativeTool", "com.example.myjar.ScreenInfo", "com.korvane.mynativetool.SelfAlertDialog", "IsNotificationEnable"));
