/*
 * Checks that home screen and deals keep working when the other features don't. The test starts
 * the full game, wins deals, and swaps each replaceable controller in GameCtrl for a new object
 * that was never started. It then goes home, wins a deal on the screen and begins another.
 */
using System.Reflection;
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Soak;
using static Coralby.Game.Tests.Games;

namespace Coralby.Game.Tests.Home;

public class FailingFeatureTests
{
    /// <summary>Controllers without which there is no game.</summary>
    static readonly Type[] needed =
        [typeof(AppServiceController), typeof(PlayerInfoCtrl), typeof(PlayerPropertyCtrl), typeof(PlayerSettingCtrl), typeof(MainProgressCtrl), typeof(MainLevelPlayCtrl)];

    [Fact]
    public void Without_any_feature_the_player_still_comes_home_and_wins_deals()
    {
        using var play = new TestPlay(static world => Entry.Start(world, new()));
        play.ToDeal();
        Win(12);
        // A controller that didn't start fails in almost every call.
        play.Expect("");
        // Only fields whose type implements ISaveDelegate, isn't in the needed list and has a
        // public constructor without parameters are replaced. NonPublic also finds the backing
        // fields of automatic properties.
        foreach (var field in typeof(GameCtrl).GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            if (typeof(ISaveDelegate).IsAssignableFrom(field.FieldType) && !needed.Contains(field.FieldType) && field.FieldType.GetConstructor([]) != null)
                field.SetValue(Root, Activator.CreateInstance(field.FieldType));
        GameViewController.Instance.ShowHomeUI();
        play.ToHome(withLessons: false);
        // Read after the swap, so the rise awaited below can only come from the deal that is won
        // without the features.
        var coins = Coins;
        Wanderer.Win(play);
        play.StepUntil(() => Coins > coins);
        Wanderer.ToHome(play);
        play.ToDeal();
    }
}
