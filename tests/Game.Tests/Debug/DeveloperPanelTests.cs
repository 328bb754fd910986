/*
 * Checks the developers' tools inside a running game: the panel with its options, the code that
 * guards it in a release, and the settings that it passes on to deals. Start registers a
 * BackDoorCtrl with the wanted debug flag, launches the game and goes to a deal. From there the
 * tests act through keys, taps and typed text, or call BackDoorCtrl directly, and then look at
 * DevPanel.Current, the screens or the game's own data.
 */
using Coralby.Engine;
using Coralby.Game.Debug;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Debug;

public class DeveloperPanelTests
{
    /// <summary>
    /// Start registers a new BackDoorCtrl for each play, so the instance is looked up on each use
    /// instead of being kept.
    /// </summary>
    static BackDoorCtrl BackDoor => BackDoorCtrl.Instance;

    [Fact]
    public void Every_developers_option_can_be_set_to_the_value_that_it_shows()
    {
        using var play = Start(isDebug: true);
        play.Key(Key.F12);
        foreach (var option in DevOption.ListAll(new(Logic)))
        {
            // Buttons have an effect but no value, and read-only options cannot be set.
            if (option.IsButton || option.IsReadOnly) continue;
            // Setting it for the first time may clamp the value to the option's range.
            option.Set(option.Value);
            var value = option.Value;
            option.Set(value);
            // The name is compared along with the value only so that a failure tells which option
            // it was.
            Assert.Equal((option.Name, value), (option.Name, option.Value));
        }
        // Distinct matters: a heading toggled once per option would be closed again after an even
        // number of options.
        foreach (var heading in DevOption.ListAll(new(Logic)).Select(static option => option.Category).Distinct())
            DevPanel.Current!.ToggleCategory(heading);
        play.Step(0.1);
        // Escape closes the panel and nothing below it.
        play.Key(Key.Escape);
        play.Step(1);
        Assert.Null(DevPanel.Current);
        // The deal is still ready for play, so the key did not reach the game under the panel.
        Assert.True(play.IsDealReady());
    }

    [Fact]
    public void Developers_can_search_for_options_and_change_or_press_them()
    {
        using var play = Start(isDebug: true);
        play.Key(Key.F12);
        play.Tap("DevPanel/Input");
        play.Type("GoldToAdd");
        play.Tap("GoldToAdd");
        // Removes the old number, which may have up to six characters, before 250 is typed.
        for (var i = 0; i < 6; i++) play.Key(Key.Backspace);
        play.Type("250");
        play.Key(Key.Enter);
        Search("AddCoinCustom");
        var coins = Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false);
        play.Tap("AddCoinCustom");
        Assert.Equal(coins + 250, Logic.PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: false));
        Search("RapidPass");
        play.Tap("RapidPass");
        Assert.True(BackDoor.GetIsRapidPass());
        Search("ThrowException");
        // The error must not end the play: the search and the button after it still have to work.
        play.Tap("ThrowException");
        Search("AddDay");
        var day = play.World.Clock.Today;
        play.Tap("AddDay");
        Assert.Equal(day.AddDays(1), play.World.Clock.Today);

        void Search(string words)
        {
            play.Tap("DevPanel/Input");
            // Twenty presses clear the words of the search before, the longest of which,
            // "ThrowException", has 14 letters. Longer words would leave a rest in the field.
            for (var i = 0; i < 20; i++) play.Key(Key.Backspace);
            play.Type(words);
            play.Key(Key.Enter);
            play.Step(0.1);
        }
    }

    [Fact]
    public void In_a_release_the_developers_panel_opens_only_with_a_code_which_is_remembered()
    {
        using var play = Start(isDebug: false);
        // No code is set yet, so there is nothing to enter and the pad does not appear.
        BackDoor.InitDevPanel();
        play.Step();
        Assert.Null(play.TryFind("CodePad"));

        BackDoor.BdCode = [1, 3, 0];
        BackDoor.InitDevPanel();
        // One wrong digit at the end is enough to be refused, and F12 then stays without effect.
        EnterCode(1, 3, 3);
        play.Key(Key.F12);
        Assert.Null(DevPanel.Current);

        BackDoor.InitDevPanel();
        EnterCode(1, 3, 0);
        Assert.NotNull(DevPanel.Current);

        play.Restart();
        play.GoToDeal();
        // After the restart F12 alone opens the panel, so the accepted code was stored.
        play.Key(Key.F12);
        Assert.NotNull(DevPanel.Current);

        void EnterCode(params int[] digits)
        {
            // The pad needs a moment to appear before its digits can be tapped, and the last digit
            // needs one to take effect.
            play.Step(0.1);
            foreach (var digit in digits) play.Tap($"CodePad/Digit {digit}");
            play.Step(0.1);
        }
    }

    [Fact]
    public void The_developers_panel_first_opens_after_thirty_taps_on_the_version()
    {
        using var play = Start(isDebug: false);
        BackDoor.BdCode = [7];
        Open();
        // Counting from 1 gives one tap less than required, so the pad must still be missing
        // afterwards.
        for (var i = 1; i < BackDoorCtrl.CLICK_REQUIRED_TIMES; i++) play.Tap("SettingUI/Version");
        Assert.Null(play.TryFind("CodePad"));
        play.Tap("SettingUI/Version");
        play.Tap("CodePad/Close");
        play.Step(0.1);
        play.Tap("SettingUI/Close");
        play.Step(1);
        Open();
        // The required taps were made once, so a single one now brings up the pad, although it was
        // closed without a code and the settings were opened anew.
        play.Tap("SettingUI/Version");
        play.Tap("CodePad/Digit 7");
        play.Step(0.1);
        Assert.NotNull(DevPanel.Current);

        void Open()
        {
            GameViewController.Instance.ShowSettingUI();
            play.Step(1);
        }
    }

    [Fact]
    public void The_next_deal_uses_the_developers_settings()
    {
        using var play = Start(isDebug: true);
        BackDoor.SetForceSeed(7);
        BackDoor.SetIsRapidPass(true);
        var param = new MainGameUIData();
        Logic.GetMainLevelPlayCtrl().StartLevel(Logic.MainMaxLevel, param);
        var deal = Logic.GetMainLevelPlayCtrl().solitaireParam;
        // The third value was not set and must stay false, which shows that the two shortcuts are
        // independent.
        Assert.Equal((7, true, false), (deal.curSeed, deal.debugRapidPass, deal.debugRapidStuck));
    }

    [Fact]
    public void The_developers_information_about_a_deal_is_shown_after_a_restart_too()
    {
        using var play = Start(isDebug: true);
        BackDoor.SetIsShowLevelSeedInfo(true);
        // Level 3 is a value that the restart has to bring back, as seen on the play button below.
        Logic.PlayerInfoCtrl.BD_GotoLevel_MainLevel(3);
        play.Restart();
        play.GoToHome(allowsLessons: false);
        Assert.Contains(play.Find("NavigationUI/Play").FindAll<Text>(activeOnly: true), static text => text.Value == "Level 3");
        GameViewController.Instance.ShowSettingUI();
        play.Step(1);
        Assert.Contains(play.Find("SettingUI/Version").FindAll<Text>(activeOnly: true), static text => text.Value == "resVer 0");
        // Closes the settings, which would otherwise cover the way to the deal.
        play.Key(Key.Escape);
        play.GoToDeal();
        Assert.NotNull(play.TryFind("DebugInfo"));
    }

    static TestPlay Start(bool isDebug)
    {
        var play = new TestPlay(world =>
        {
            // The service has to be in place before the launch, so that the game sees the wanted
            // debug flag from the beginning.
            world.SetService(new BackDoorCtrl { IsDebug = isDebug });
            GameLauncher.Start(world, new());
        });
        play.GoToDeal();
        return play;
    }
}
