/*
 * Checks when reminders are scheduled and cancelled and what they say. A fake reminder service
 * takes the place of the device's and keeps what is pending in a list. The main test follows a
 * player who leaves, looks in briefly, returns by clicking a reminder and finally turns
 * notifications off. The others cover the picture reminder and the splitting of texts.
 */
using Coralby.Engine;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;

namespace Coralby.Game.Tests.Services;

public class NotificationTests
{
    sealed class FakeReminders : IReminders
    {
        public List<Reminder> Scheduled { get; } = [];
        public bool IsAvailable => true;
        public event Action? Clicked;
        public void Schedule(Reminder reminder) => Scheduled.Add(reminder);
        /// <summary>
        /// Clearing the list means that Scheduled shows what is still pending, not everything that
        /// was ever scheduled.
        /// </summary>
        public void CancelAll() => Scheduled.Clear();
        public void Click() => Clicked?.Invoke();
    }

    [Fact]
    public void A_player_is_reminded_after_leaving_and_not_after_coming_back()
    {
        var reminders = new FakeReminders();
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()), startTime: "2026-12-24 12:00:00", timeZone: "Europe/Berlin",
            device: new() { Reminders = reminders });
        play.GoToDeal();
        play.SetFocus(false);
        // Seven in the evening in Berlin.
        Assert.Equal(["12-25 18:00", "12-27 18:00", "12-31 18:00"],
            reminders.Scheduled.Select(static reminder => reminder.DueTimeUtc.ToString("MM-dd HH:mm")));
        Assert.All(reminders.Scheduled, static reminder =>
            Assert.True(reminder.Title.Length > 5 && reminder.Text.Length > 5 && !reminder.Title.Contains('_')));
        // Pairs each reminder with the one after it, so no two in a row have the same title.
        Assert.All(reminders.Scheduled.Zip(reminders.Scheduled.Skip(1)), static pair => Assert.NotEqual(pair.First.Title, pair.Second.Title));

        // A short look at the game doesn't count as a return.
        play.SetFocus(true);
        play.Step();
        play.SetFocus(false);
        play.Step(0.2);
        // Leaving again must not add a second set, which would make six.
        Assert.Equal(3, reminders.Scheduled.Count);

        var isWanted = false;
        play.World.Screen.BringToFrontRequested += () => isWanted = true;
        // The game is minimised and doesn't run until its window is back.
        play.Pause();
        // Clicked during the pause, when no steps run. The request for the window must therefore
        // come from the click itself.
        reminders.Click();
        Assert.True(isWanted);
        play.Pause(false);
        play.SetFocus(true);
        play.Step(0.1);
        Assert.Empty(reminders.Scheduled);

        GameViewController.Instance.ShowSettingUI();
        play.Step(1);
        play.Tap("SettingUI/Notifications/Toggle");
        play.Step(0.2);
        Assert.False(GameCtrl.Instance!.NotificationState);
        play.SetFocus(false);
        // With notifications turned off, leaving the game schedules nothing.
        Assert.Empty(reminders.Scheduled);
    }

    [Fact]
    public void A_reminder_with_a_picture_also_has_a_title_and_a_text()
    {
        var reminders = new FakeReminders();
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()), device: new() { Reminders = reminders });
        play.GoToDeal();
        GameCtrl.Instance!.NotificationCtrl.TestSendPictureNotification();
        var reminder = Assert.Single(reminders.Scheduled);
        // Length throws if the picture file is missing, so this also proves that it exists.
        Assert.True(reminder.Title.Length > 5 && reminder.Text.Length > 5 && new FileInfo(reminder.PicturePath!).Length > 1000);
    }

    [Theory]
    [InlineData("Win it ___16___|Now ___2___", "Win it 🎁", "Now 🏆")]
    [InlineData("___12___ ___99___ only", "", "♣  only")]
    public void Placeholders_in_the_texts_of_reminders_become_symbols(string content, string title, string text) =>
        Assert.Equal((title, text), NotificationCtrl.SplitTitleAndText(content));
}
