/*
 * Tests the notices shown over the home screen: the offer of a new version, the exchange of event
 * leftovers and the help for notifications. A window test opens its view through Open, then sends
 * keys, taps or focus changes through the shared TestPlay and steps it so that they take effect.
 * Callbacks add words to a list, which shows which of them ran, how often and in which order.
 * xUnit creates a new instance for each test case, so no case sees the play of another.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Home;

public sealed class NoticeWindowTests : IDisposable
{
    readonly TestPlay play = Preview.Open("Tips");

    public void Dispose() => play.Dispose();

    void Open(GameViewConfigEnum view, object? data)
    {
        KvUIMgr.Instance!.Show(view, data);
        play.StepUntil(() => KvUIMgr.Instance.GetTargetUICtrl(view) is { ViewLifeState: ViewLifeState.Normal, CurrentButtonLockState: false });
    }

    [Fact]
    public void A_new_version_is_offered_again_three_days_after_it_was_declined()
    {
        var tips = new UserSystemSettingsCtrl();
        tips.Init(new GameCtrl());
        Assert.False(tips.IsNeedShowVersionUpgradeTips());
        // The backslash and the n in the verbatim string are two characters, which GetTipInfo
        // turns into a line break. The 5 isn't a text, so the button keeps its default title.
        tips.NewVersionTexts = new Dictionary<string, object?> { ["title"] = "New", ["content"] = @"one\ntwo", ["button1_title"] = 5 };
        Assert.Equal(new("New", "one\r\ntwo", UpdateButton2App: true), tips.GetTipInfo());
        Assert.True(tips.IsNeedShowVersionUpgradeTips());
        tips.ShowVersionUpgradeTipsNoAgree();
        // Stops 10 seconds short of three days. The 11 seconds below then lead one second past
        // them.
        play.Clock.Advance(3 * 24 * 3600 - 10);
        Assert.False(tips.IsNeedShowVersionUpgradeTips());
        play.Clock.Advance(11);
        Assert.True(tips.IsNeedShowVersionUpgradeTips());
        tips.HasShowVersionUpgradeTips();
        Assert.False(tips.IsNeedShowVersionUpgradeTips());
    }

    [Theory]
    [InlineData(true, "later")]
    [InlineData(false, "")]
    public void Escape_closes_the_offer_of_an_update_only_if_the_update_can_wait(bool canWait, string expected)
    {
        var said = new List<string>();
        Open(GameViewConfigEnum.VersionUpgradeUI, new VersionUpgradeUIData(new("New", "Better", "A", "B", !canWait, true),
            () => said.Add("update"), () => said.Add("later")));
        play.Key(Key.Escape);
        // A second press before the next step must not run the callback again.
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Equal(expected, string.Join(' ', said));
        // An offer that can't wait must still be open here, so its button has to answer.
        if (canWait) return;
        play.Tap("VersionUpgradeUI/Button");
        Assert.Equal(["update"], said);
    }

    [Fact]
    public void Leftovers_of_an_event_are_exchanged_for_coins_once_even_if_Escape_closes_the_window()
    {
        var said = new List<string>();
        Open(GameViewConfigEnum.ConvertUI, new ConvertUIData(3, 60, () => said.Add("paid"), () => said.Add("taken"), (_, coins, _) => said.Add($"{coins} fly")));
        play.Key(Key.Escape);
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Equal(["paid", "taken", "60 fly"], said);
    }

    [Fact]
    public void The_help_for_notifications_closes_when_the_player_comes_back_from_the_systems_settings()
    {
        Open(GameViewConfigEnum.NotificationTutorialUI, new NotificationTutorialUIData(static () => { }));
        // Coming back counts only after the button was tapped, so this first absence must leave
        // the help open.
        LeaveGame();
        Assert.NotNull(KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.NotificationTutorialUI));
        play.Tap("NotificationTutorialUI/Button");
        LeaveGame();
        Assert.Null(KvUIMgr.Instance.GetTargetUICtrl(GameViewConfigEnum.NotificationTutorialUI));

        void LeaveGame()
        {
            play.SetFocus(false);
            play.Step(1);
            play.SetFocus(true);
            play.Step(1);
        }
    }
}
