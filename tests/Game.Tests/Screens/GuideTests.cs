/*
 * Checks the overlay of a lesson: that its spotlight follows the target, its text keeps clear of
 * it, it invites a tap only when input is free, and the right targets take touches. The first
 * tests start from a prepared preview, the last one launches the game and goes to a deal. To lay a
 * step out afresh, a test closes the guide and then shows GuideUI again with the data of
 * GuideCtrl's current step.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Table;
using Coralby.Game.Tests.Start;

namespace Coralby.Game.Tests.Screens;

public class GuideTests
{
    [Fact]
    public void The_spotlight_of_a_lesson_follows_a_swinging_button_without_repainting()
    {
        using var play = Preview.Open("EndlessRV_MainUI");
        play.Step(3);
        var rim = play.Find("GuideUI/Root/Rim").Find<Image>()!;
        // Samples the rim over 90 steps. ToArray is essential: both assertions enumerate the
        // result, and a lazy query would advance the game again for each of them.
        var seen = Enumerable.Range(0, 90).Select(_ =>
        {
            play.Step();
            return (rim.Picture, rim.Node.Size);
        }).ToArray();
        // More than three sizes prove that the rim moves with the button, while a single distinct
        // Picture proves that the image was not made anew for it.
        Assert.True(seen.Select(frame => frame.Size).Distinct().Count() > 3);
        Assert.Single(seen.Select(frame => frame.Picture).Distinct());
    }

    [Fact]
    public void The_text_of_a_lesson_stays_clear_of_its_target_when_that_slides_in_or_the_window_becomes_shorter()
    {
        using var play = Preview.Open("Lesson");
        play.Step(1);
        AssertTextIsClearOfTarget();
        play.World.Screen.Resize(600, 1800);
        play.Step(1);
        // CurrentStepID still names the step after this kind of close, so the same lesson can be
        // shown again, now laid out for the tall window. The window then shrinks while the lesson
        // is open.
        KvUIMgr.Instance!.CloseGuide(GuideFinishResultType.JustOneStep);
        play.Step(1);
        KvUIMgr.Instance.Show(GameViewConfigEnum.GuideUI, GuideCtrl.Instance.GetGuideStepData(GuideCtrl.Instance.CurrentStepID));
        play.Step(1);
        play.World.Screen.Resize(750, 1334);
        play.Step();
        AssertTextIsClearOfTarget();

        // World Y grows upwards, so the text has to lie more than 200 units above the rim. With
        // the rim at -100, it must be higher than 100.
        void AssertTextIsClearOfTarget() =>
            Assert.True(play.Find("GuideUI/Words/Text").WorldPosition.Y > play.Find("GuideUI/Root/Rim").WorldPosition.Y + 200);
    }

    [Theory]
    [InlineData("Lesson", "GuideHandItem")]
    [InlineData("Lesson of the hunt", "Words/Button")]
    public void A_lesson_invites_a_tap_only_when_taps_work(string preview, string invitationPath)
    {
        using var play = Preview.Open(preview);
        KvUIMgr.Instance!.CloseGuide(GuideFinishResultType.JustOneStep);
        play.Step(1);
        // The lock must be taken before the lesson is shown, so that the lesson appears while taps
        // don't work. Disposing of it is what should bring up the invitation.
        var hold = play.World.Input.Lock(play.World.Root);
        KvUIMgr.Instance.Show(GameViewConfigEnum.GuideUI, GuideCtrl.Instance.GetGuideStepData(GuideCtrl.Instance.CurrentStepID));
        play.Step(1);
        var invitation = play.Find($"GuideUI/{invitationPath}");
        Assert.False(IsVisible());
        hold.Dispose();
        play.Step(.5);
        Assert.True(IsVisible());

        // Something can be hidden by a scale of 0 or by an alpha of 0, and the product is 0 in
        // both cases.
        bool IsVisible() => invitation.Scale.X * invitation.FindInParents<AlphaGroup>()!.Alpha > 0;
    }

    [Fact]
    public void A_lesson_step_highlights_all_its_targets_but_only_some_of_them_can_be_touched()
    {
        using var play = new TestPlay(static world => GameLauncher.Start(world, new()));
        play.GoToDeal();
        GuideCtrl.Instance.BD_FinishAllLessons();
        Assert.Equal((true, false), (play.World.First<BaseGameUI>()!.CheckHideAnswerTip(0), play.World.First<BaseGameUI>()!.CheckHideAnswerTip(1)));
        var card = play.World.First<GameCardItem>()!;
        BaseGameUI.AddReorderComponentToGameCard(card, 902);
        // The order matters to the assertions below: index 0 and 2 are plain boxes, index 1 is the
        // card.
        GuideReorderItem[] targets = [AddTarget(901), card.Node.Get<GuideReorderItem>()!, AddTarget(903)];
        // The with expression copies the row, so the configuration itself stays as it is. Targets
        // 901 and 902 may be touched, while 903 is just shown, which gives the expected true,
        // true, false.
        var row = GuideConfigMgr.Instance.GetGuideConfigData(11)! with { MoveLayerCellId = "901,902", MoveLayerShowCellId = "903", HandTargetCellId = 901 };
        KvUIMgr.Instance!.Show(GameViewConfigEnum.GuideUI, new GuideStepData(row));
        play.Step(1);
        Assert.Equal([true, true, false], targets.Select(target => target.Node.Get<Canvas>()!.TakesTouch));
        // The target that can't be touched is drawn below the others, so that it doesn't cover them.
        Assert.Same(targets[2], targets.MinBy(target => target.Node.Get<Canvas>()!.Order));

        KvUIMgr.Instance.CloseGuide(GuideFinishResultType.WholeEventWithoutNext);
        // The card is left out because its GuideReorderItem is gone after the close. The boxes
        // keep theirs and lose just the Canvas that lifted them.
        Assert.All([targets[0], targets[2]], target => Assert.Null(target.Node.Get<Canvas>()));
        // A card belongs to a lesson for one step only.
        Assert.Equal([true, false, true], targets.Select(target => target.Exists()));

        GuideReorderItem AddTarget(int id) => play.World.Root.Box(100, 100).Attach(new GuideReorderItem { itemID = id });
    }
}
