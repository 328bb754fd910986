using System.Globalization;
using System.Text.RegularExpressions;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using SkiaSharp;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Services;

/// <summary>Schedules reminders when the game goes to the background, and cancels them once the player is back.</summary>
public sealed partial class NotificationCtrl : BaseRecordCtrl<NotificationSaveData>
{
    const int MinFramesWithFocus = 3;

    /// <summary>Code points of the emoji for the markers in texts: ___1___ stands for the first.</summary>
    static readonly int[] emojiCodes =
    [
        0x1F308, 0x1F3C6, 0x1F4AB, 0x1F4B0, 0x1F31F, 0x1F389, 0x1F440, 0x1F449,
        0x1F448, 0x1F451, 0x2660, 0x2663, 0x2665, 0x2666, 0x23F0, 0x1F381, 0x1F3AE, 0x1F4CC,
    ];

    public override string SaveContentKey => SaveModleName.NOTIFICATION;

    static IReminders? Reminders => World.Current.Device.Reminders;

    static Clock Clock => World.Current.Clock;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        if (Reminders is { } reminders)
        {
            reminders.CancelAll();
            reminders.Clicked += World.Current.Screen.BringToFront;
        }
        else Debugger.Log(LogTag.Notification, "This desktop has no notifications.");
        ApplicationMgr.Instance.ListenToFocus(OnAppFocus);
    }

    public bool IsEnabled() => saveData.IsEnable;

    /// <summary>Saves whether the player wants reminders.</summary>
    public void SetNoticationState(bool isEnable)
    {
        saveData.IsEnable = isEnable;
    }

    /// <summary>Schedules a reminder for each day in the settings, in the player's language.</summary>
    public void AddAllNotifications()
    {
        var today = Clock.Today.AddHours(gameCtrl.GetValueByKey<int>(Notification_Hour)).AddMinutes(gameCtrl.GetValueByKey<int>(Notification_Min));
        var coming = FeatureConfigMgr.GetValueListByKey<int>(Notification_Days).ConvertAll(daysAhead => (today.AddDays(daysAhead), (string?)null));
        if (gameCtrl.GetValueByKey<int>(Notification_Picture_Enable) != 0) coming.AddRange(GetRemindersWithPicture());
        Send(coming);
    }

    /// <summary>For developers: schedules only the reminders with pictures.</summary>
    public void TestSendPictureNotification() => Send(GetRemindersWithPicture());

    /// <summary>Splits a reminder into title and text, with emoji in place of the markers.</summary>
    public static (string Title, string Text) SplitTitleAndText(string content)
    {
        var parts = EmojiMarkerPattern().Replace(content, static emojiMarker => GetEmojiString(emojiMarker.Value)).Split('|');
        return parts.Length > 1 ? (parts[0], parts[1]) : ("", parts[0]);
    }

    /// <summary>Returns the emoji for a marker: "___12___" is a club. Empty for an unknown marker.</summary>
    public static string GetEmojiString(string emojiMarker)
    {
        var isKnown = int.TryParse(emojiMarker.Trim('_'), CultureInfo.InvariantCulture, out var number) && number >= 1 && number <= emojiCodes.Length;
        return isKnown ? char.ConvertFromUtf32(emojiCodes[number - 1]) : "";
    }

    void OnAppFocus(bool isFocus)
    {
        if (!isFocus)
        {
            Reminders?.CancelAll();
            if (saveData.IsEnable) AddAllNotifications();
            return;
        }
        // A short look at the game doesn't count as a return.
        var world = World.Current;
        TimeUpdateMgr.Instance.AddWaitFrameToPlay(MinFramesWithFocus, () =>
        {
            if (world.Lifecycle.HasFocus) Reminders?.CancelAll();
        });
    }

    static void Send(List<(DateTime Local, string? Picture)> reminders)
    {
        var texts = FeatureConfigMgr.GetValueListByKey<string>(Notification_Content_Keys);
        var last = -1;
        // Leaves room for the ids that are counted up from this one.
        var id = (int)(TimeUtil.GetTimeStamp() & 0x3FFF_FFFF);
        foreach (var (local, picture) in reminders)
        {
            last = Next(texts.Count, last);
            var (title, text) = last < 0 ? ("", "") : SplitTitleAndText(TextConfigManager.GetText(texts[last]));
            Reminders?.Schedule(new(id++, title, text, TimeUtil.GetUtcTimeFromLocal(local), picture));
        }
    }

    static List<(DateTime Local, string? Picture)> GetRemindersWithPicture()
    {
        var picture = SaveIconForReminders();
        return FeatureConfigMgr.GetValueListByKey<int>(Notification_Picture_Interval).ConvertAll(hours => (Clock.Local.AddHours(hours), picture));
    }

    /// <summary>Saves the game's icon as a file, because notifications need a file. Returns its path, or null if it can't be written.</summary>
    static string? SaveIconForReminders()
    {
        const int size = 256;
        var file = Path.GetFullPath(Path.Combine(World.Current.Setup.DataFolder, "reminder.png"));
        var icon = ArtCatalogue.Find("app_icon")!;
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / icon.Width);
        icon.Paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        try
        {
            File.WriteAllBytes(file, png.ToArray());
            return file;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Debugger.LogWarning(LogTag.Notification, $"Reminders come without a picture: {error.Message}");
            return null;
        }
    }

    /// <summary>Returns the index of a random text, different from the last one if possible; -1 if there are no texts.</summary>
    static int Next(int count, int previousIndex)
    {
        if (count < 2) return count - 1;
        return previousIndex < 0 ? World.Current.Random.Next(count) : (previousIndex + 1 + World.Current.Random.Next(count - 1)) % count;
    }

    [GeneratedRegex("_{3}[0-9]+_{3}")]
    private static partial Regex EmojiMarkerPattern();
}
