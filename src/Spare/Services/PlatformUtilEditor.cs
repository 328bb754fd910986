using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

public enum EShareResult { EShare_Unknown, EShare_Success, EShare_Failed }

/// <param name="filePath">A picture, for sheets that take one.</param>
/// <param name="callback">Hears how it ended, and what was shared with.</param>
public sealed record ShareUserDefineData(string filePath, string subject, string text, Action<EShareResult, string>? callback = null);

/// <summary>A desktop in the place of a phone: what it can't do, it leaves out.</summary>
public static class PlatformUtilEditor
{
    /// <summary>Desktops let every program use the network.</summary>
    public static bool GetNetworkPermissionState() => true;

    /// <summary>Desktops give no leave for notices. <see cref="PlatformManager.CheckNotificationState"/> tells whether they are shown.</summary>
    public static bool GetNotificationPermissionState() => false;

    /// <summary>
    /// Opens a letter with the subject and the text; a desktop has no sheet that takes the file as well. Whether the player sends it, nobody learns.
    /// </summary>
    public static void Share(ShareUserDefineData? data)
    {
        if (data == null) return;
        var isOpen = World.Current.Device.WriteLetter("", data.subject, data.text);
        data.callback?.Invoke(isOpen ? EShareResult.EShare_Unknown : EShareResult.EShare_Failed, isOpen ? "mail" : "");
    }

    /// <summary>Keeps nothing: there is no key store here that is the game's own. The value isn't logged either.</summary>
    public static void SaveKeyChain(string key, string value) => Debugger.LogDWarning($"SaveKeyChain {key}: {value.Length} letters are not kept");

    public static string LoadKeyChain(string key)
    {
        Debugger.LogDWarning($"LoadKeyChain {key}: nothing is kept here");
        return "";
    }
}
