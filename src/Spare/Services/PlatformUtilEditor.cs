using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

public enum EShareResult { EShare_Unknown, EShare_Success, EShare_Failed }

/// <param name="filePath">Path of a picture, for share dialogs that accept one.</param>
/// <param name="callback">Called with the result, and with the way in which it was shared, such as "mail".</param>
public sealed record ShareUserDefineData(string filePath, string subject, string text, Action<EShareResult, string>? callback = null);

/// <summary>Stands in for a phone on desktops. Leaves out what a desktop can't do.</summary>
public static class PlatformUtilEditor
{
    /// <summary>Always true: desktops let every program use the network.</summary>
    public static bool GetNetworkPermissionState() => true;

    /// <summary>
    /// Always false, because desktops have no such permission. <see cref="PlatformManager.CheckNotificationState"/> tells whether notifications are shown.
    /// </summary>
    public static bool GetNotificationPermissionState() => false;

    /// <summary>Opens an email with the subject and the text, but without the attachment. Whether the player sends it isn't known.</summary>
    public static void Share(ShareUserDefineData? data)
    {
        if (data == null) return;
        var isOpen = World.Current.Device.WriteEmail("", data.subject, data.text);
        data.callback?.Invoke(isOpen ? EShareResult.EShare_Unknown : EShareResult.EShare_Failed, isOpen ? "mail" : "");
    }

    /// <summary>Saves nothing, because the game has no key store on desktops. The value isn't logged either.</summary>
    public static void SaveKeyChain(string key, string value) => Debugger.LogDWarning($"SaveKeyChain {key}: {value.Length} letters are not kept");

    public static string LoadKeyChain(string key)
    {
        Debugger.LogDWarning($"LoadKeyChain {key}: nothing is kept here");
        return "";
    }
}
