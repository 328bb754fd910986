/*
 * Collects previews by name, each an action that builds something in a given world.
 * PreviewStage.Of wraps those that need only a world and a root node, while SampleGame.Of supplies
 * a presenter and a game root to those that open parts of a running game. The static constructor
 * adds one entry for each gallery page. Nothing appears until Register has handed the dictionary
 * to Previews and an action from it is run.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Effects;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game;

/// <summary>The gallery, and the spare parts that can be looked at alone.</summary>
public static class SparePreviews
{
    /// <summary>
    /// Names are compared without regard to case. A name repeated in this initializer would
    /// silently replace the earlier entry, unlike the Add in the static constructor, which throws.
    /// </summary>
    static readonly Dictionary<string, Action<World>> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Gallery"] = Gallery.At(),
        ["PhysicsConfigLayer"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => PhysicsConfigLayer.Build(root))),
        ["BallConfigLayer"] = PreviewStage.Of(static world =>
            PreviewStage.Add(world, static root => BallConfigLayer.Build(root, new(new DesktopAndroidClasses(root))))),
        ["TestBlurRender"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var blur = root.Attach<TestBlurRender>();
            (blur.BlurRadius, blur.renderLock) = (4, false);
            blur.SetImageSize(root.Box(500, 400, y: -450));
        })),
        ["BallUITriggerArea"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            // The touch handler below captures both variables, so each opening of the preview
            // starts a count of its own. The label shows 0 until the first touch makes it 1.
            var (taps, said) = (0, root.Heading("0", 300, y: 250));
            var wand = Pictures.Of("wand to touch", new(200, 200, static canvas => Icons.Draw(canvas, Icon.MagicStick, 100, 100, 190)));
            BallUITriggerArea.Build(root, wand).PointClickEventHandler = _ => said.PlainText = $"{++taps}";
        })),
        ["CommonItemMiddleUI"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var offer = CommonItemMiddleUI.GetCommonItem(root);
            offer.Place.Icon(Icon.Gift, 200, y: 10);
            // Computed once, outside the function passed below. If that function added the 20
            // hours itself, the end would move along with the clock and the remaining time would
            // never shrink.
            var until = World.Current.Clock.Local.AddHours(20);
            offer.InitPromoteData(new(() => until, static () => true, () => offer.ShowItem(false)));
            offer.ShowItem(true);
            offer.TryShow();
        })),
        ["ScoreItemInHome"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var score = ScoreItemInHome.Build(root);
            score.SetPlayAniNoneEffect();
            score.SetTitle("Marina");
            score.SetScore(120);
            // The callback animates to 4000 from the 120 set above. Running it again sets the same
            // 4000.
            score.Init(new(() => score.SetScoreWithAnim(4000, 1)));
        })),
        ["ImageEffects"] = PreviewStage.Of(static world => PreviewStage.Add(world, ImageSamples.Build)),
        ["BlurAquariumBg"] = SampleGame.Of(static (presenter, _) =>
            PreviewStage.Add(presenter.World, static root => root.Add("Backdrop").Attach<BlurAquariumBg>())),
        ["CommonSystemFlowUI fish cycle"] = SampleGame.Of(static (presenter, _) => presenter.ShowFishCycleDesUI()),
        ["MessageUI month"] = SampleGame.Of(static (presenter, _) => presenter.ShowDailyChallengeMonthTip()),
        ["MessageMiniMergeConfirmUI"] = SampleGame.Of(static (presenter, _) => presenter.MessageMiniMergeConfirmUI(new()
        {
            TitleInfo = GetText("Message_QuitGame_Title"), ContentInfo = GetText("Message_QuitGame_Content"),
            ButtonInfo = [new(GetText("Message_QuitGame_Quit_Button")), new(GetText("Message_Cancel_Button"))],
        })),
        ["ClaimWithOpenChestUI stars"] = SampleGame.Of(static (presenter, _) => presenter.ShowClaimWithOpenChestUI(
            GameViewController.GetItemGotType(RVAdsSourceType.rv_ingame), [new(ItemConst.GoldID, 100), new(ItemConst.Diamond, 5)], chestId: 2,
            () => presenter.showUIController.Close(GameViewConfigEnum.ClaimWithOpenChestUI))),
        ["Shop cells"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var (pack, more) = (ShopUIItemMiddle.Build(root), ShopUIItemMoreOffer.Build(root));
            // Relies on the shop data having an entry at index 4. The empty callback means that
            // choosing the pack does nothing here.
            pack.Init(new(ConfigManager.GetShopData()[4]), static _ => { });
            more.SetMoreButton("Shop_title", () => pack.Appear(.1f));
            (pack.Node.Y, more.Node.Y) = (120, -120);
        })),
        ["TwoThingReward"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var day = TwoThingReward.Build(root);
            day.SetData([new(ItemConst.GoldID, 120), new(11003, 1)], DailyRewardDayState.eClaimable);
            // The delay leaves the claimable day on view for a moment before the check. SetData
            // has to come first, because it sets the state.
            day.RunAfter(1, day.CheckAutoOpen);
        })),
        ["HomeUI dive"] = SampleGame.Of(static (presenter, root) =>
        {
            // Goes one level past the configured one, for example to 21 if Bet_EnableLevel is 20,
            // and does so before the home screen is shown.
            root.PlayerInfoCtrl.BD_GotoLevel_MainLevel(root.GetValueByKey<int>(FeatureConfigEnum.Bet_EnableLevel) + 1);
            // The home screen must contain a node named "Left", since the button is built into it.
            var left = HomePreviews.ShowWithoutNews(presenter, root).Node.Find("Left")!;
            // The first callback opens the dive map directly. The second shows the tip and opens
            // the map only from the tip's own callback. Both start with a win count of 0.
            presenter.World.Build(() => HomeUIEnterBetMapBtn.Build(left)).InitData(root.betProgressCtrl, () =>
                EventPreviews.OpenDiveMap(root, winCount: 0), () => presenter.ShowBetEnableTipUI(() => EventPreviews.OpenDiveMap(root, winCount: 0)));
        }),
        ["DailyChallengeTipMessage"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var tip = DailyChallengeTipMessage.Build(root, y: 160);
            tip.SetMessageText(GetText("DailyChallenge_Tips_Solved"));
            tip.ShowTipMessage();
            var (crown, next) = (DailyChallengeDayCellCrown.Build(root, 3, 160), 0);
            string[] states = ["Select", "Invisible", "Open", "Visible"];
            root.Button("Common_play", Role.Main, 300, 100, y: -180).Init(() =>
            {
                // The remainder keeps the index within the array: presses run through Select,
                // Invisible, Open and Visible, then the fifth starts again with Select.
                crown.Play(states[next++ % states.Length]);
                tip.ShowTipMessage();
            });
        })),
        ["SideScore"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var score = SideScore.Build(root, 230, 300);
            score.RefreshScore(0);
            // No node goes with this first addition, hence the null. The button below passes its
            // own node instead.
            score.AddScore(null, 50);
            var add = root.Button("+15", Role.Main, 220, 100, y: -100);
            // Separate from the declaration because the callback refers to "add", which can't be
            // used in its own initializer.
            add.Init(() => score.AddScore(add.Node, 15));
            root.Button("0", Role.Secondary, 220, 100, y: -230).Init(() => score.RefreshScore(0));
        })),
        ["ComboLayer"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root =>
        {
            var (combo, count) = (ComboLayer.Build(root, y: 200), 1);
            // The count starts at 1 and is raised before use, so this shows combo 2 and the button
            // continues with 3, 4 and so on.
            combo.ShowCombo(++count);
            root.Button("Common_play", Role.Main, 300, 100, y: -100).Init(() => combo.ShowCombo(++count));
        })),
        ["Terms"] = PreviewStage.Of(static world =>
            new PlatformUtilAndroid(new DesktopAndroidClasses(world.Root)).ShowTermsAlertDialog(GetText("Terms_title"),
                GetText("Terms_text"), GetText("Terms_accept"), GetText("Terms_read"), "", "https://example.org/privacy", "")),
        ["DebuggerInfoTip"] = PreviewStage.Of(static world => PreviewStage.Add(world, static root => DebuggerInfoTip.Build(root).TestVersionCompare())),
    };

    static SparePreviews()
    {
        // The prefix keeps pages apart from the plain "Gallery" entry: a page called "Fish" would
        // become "Gallery Fish". This body runs after the initializer above, so the dictionary
        // already exists.
        foreach (var page in Gallery.Names) all.Add($"Gallery {page}", Gallery.At(page));
    }

    /// <summary>Adds these previews to <see cref="Previews"/>.</summary>
    public static void Register() => Previews.Spare = all;

    /// <summary>
    /// Called only inside the previews' actions, so texts are looked up when a preview opens and
    /// not while the dictionary is filled.
    /// </summary>
    static string GetText(string key) => TextConfigManager.GetText(key);
}
