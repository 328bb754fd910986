using Coralby.Engine;
using Coralby.Game.Home;

namespace Coralby.Game.Services;

/// <summary>Emulates a phone, as far as a desktop can. It has a network and notifications, but no vibration.</summary>
/// <param name="root">The node in which questions to the player appear.</param>
public sealed class AndroidBridgeForDesktop(Node root) : IAndroidBridge
{
    const int MaxVolume = 100;

    TermsUICtrl? terms;

    static Device Device => World.Current.Device;

    public object? CallStaticMethod(string type, string method, params object[] arguments) => method switch
    {
        "GetAndroidVersion" => 0,
        "getStreamVolume" or "getStreamMaxVolume" => MaxVolume,
        "getScreentHeight" => (int)World.Current.Screen.Size.Y,
        "isNetworkConnected" or "GetNetworkState" => Device.IsOnline,
        "IsNotificationEnable" or "IsNotificationEnable0" => Device.Reminders is { IsAvailable: true },
        "OpenAlertDialogForHtml" => ShowTerms([.. arguments.Cast<string>()]),
        "CloseAllAlertDialog" => Close(),
        _ => null,
    };

    /// <param name="texts">Title, message, button label, the labels of two links, and their addresses.</param>
    int ShowTerms(string[] texts)
    {
        if (!terms.Exists()) terms = World.Current.Build(() => TermsUICtrl.Build(root));
        terms.ShowTerms(texts[0], texts[1], texts[2], terms.CloseTerms, (texts[3], texts[5]), (texts[4], texts[6]));
        return 0;
    }

    object? Close()
    {
        if (terms.Exists()) terms.CloseTerms();
        return null;
    }
}
