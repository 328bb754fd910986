/*
 * Checks that a player can go home, win and start the next deal while the optional controllers are
 * out of order. The game starts normally and wins deals with its controllers intact. Reflection
 * then puts unstarted objects in their place, and the rest of the test uses the screens as a
 * player would.
 */
using System.Reflection;
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Soak;
using static Coralby.Game.Tests.HeadlessGame;

namespace Coralby.Game.Tests.Home;

public class FeatureFailureTests
{
    /// <summary>Controllers without which the game can't run.</summary>
    static readonly Type[] requiredControllers =
        [typeof(AppServiceController), typeof(PlayerInfoCtrl), typeof(PlayerPropertyCtrl), typeof(PlayerSettingCtrl), typeof(MainProgressCtrl), typeof(MainLevelPlayCtrl)];

    [Fact]
    public void Players_can_still_go_home_and_win_deals_if_every_other_feature_fails()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        Win(12);
        // A controller that didn't start fails in almost every call.
        play.ExpectError("");
        // A type that isn't an ISaveDelegate, is required or lacks a public constructor without
        // parameters keeps its working object. A new controller has to be added to
        // requiredControllers if deals can't do without it.
        foreach (var field in typeof(GameCtrl).GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            if (typeof(ISaveDelegate).IsAssignableFrom(field.FieldType) && !requiredControllers.Contains(field.FieldType)
                && field.FieldType.GetConstructor([]) != null)
                field.SetValue(Logic, Activator.CreateInstance(field.FieldType));
        GameViewController.Instance.ShowHomeUI();
        play.GoToHome(allowsLessons: false);
        // The balance is taken after the swap, so waiting for more coins proves that the reward
        // still arrives without the other features.
        var coins = Coins;
        ScreenNavigator.Win(play);
        play.StepUntil(() => Coins > coins);
        ScreenNavigator.GoToHome(play);
        play.GoToDeal();
    }
}
