/*
 * Collects named previews, each an action that builds something in a given world. Simple
 * components are put on a bare PreviewStage, while those that need a view controller or player
 * data run in a SampleGame. The static constructor adds one entry for each gallery page to the
 * fixed ones, and Register hands the finished dictionary to the catalogue. Nothing is added to the
 * catalogue until Register is called.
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

/// <summary>Previews of the gallery, and of components that the game doesn't use.</summary>
public static class PreviewsOfUnusedCode
{
    /// <summary>
    /// Names are compared without regard to case, so "gallery" finds "Gallery". Writing the same
    /// name twice in this initializer silently keeps the later entry.
    /// </summary>
    static readonly Dictionary<string, Action<World>> previews = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Gallery"] = Gallery.CreatePreview(),
        ["PhysicsConfigLayer"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root => PhysicsConfigLayer.Build(root))),
        ["BallConfigLayer"] = PreviewStage.CreatePreview(static world =>
            PreviewStage.Add(world, static root => BallConfigLayer.Build(root, new(new AndroidBridgeForDesktop(root))))),
        ["TestBlurRender"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var blur = root.Attach<TestBlurRender>();
            (blur.BlurRadius, blur.renderLock) = (4, false);
            blur.SetImageSize(root.Box(500, 400, y: -450));
        })),
        ["BallUITriggerArea"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            // The handler below captures both the counter and the heading. It increments before
            // writing, so the first touch shows 1.
            var (taps, said) = (0, root.Heading("0", 300, y: 250));
            var wand = PictureLibrary.GetOrAdd("wand to touch", new(200, 200, static canvas => Icons.Draw(canvas, Icon.MagicStick, 100, 100, 190)));
            BallUITriggerArea.Build(root, wand).PointClickEventHandler = _ => said.PlainText = $"{++taps}";
        })),
        ["CommonItemMiddleUI"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var offer = CommonItemMiddleUI.GetCommonItem(root);
            offer.OfferNode.Icon(Icon.Gift, 200, y: 10);
            // Computed once, outside the lambda that returns it. Adding the 20 hours inside would
            // push the end back at every reading, and the time left would never shrink.
            var until = World.Current.Clock.Local.AddHours(20);
            // Must precede the two calls below, because it resets both flags that decide on
            // visibility. A tap on the offer clears its permission, and it slides out at the next
            // update.
            offer.InitPromoteData(new(() => until, static () => true, () => offer.ShowItem(false)));
            offer.ShowItem(true);
            // Takes effect only if showing is already permitted and time is left, so it has to
            // follow ShowItem(true).
            offer.TryShow();
        })),
        ["ScoreItemInHome"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var score = ScoreItemInHome.Build(root);
            score.SetPlayAniNoneEffect();
            score.SetTitle("Marina");
            score.SetScore(120);
            // The target is fixed, so the button asks for 4000 however often it is pressed.
            score.Init(new(() => score.SetScoreWithAnim(4000, 1)));
        })),
        ["ImageEffects"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, ImageEffectSamples.Build)),
        ["BlurAquariumBg"] = SampleGame.CreatePreview(static (viewController, _) =>
            PreviewStage.Add(viewController.World, static root => root.Add("Backdrop").Attach<BlurAquariumBg>())),
        ["CommonSystemFlowUI fish cycle"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowFishCycleDesUI()),
        ["MessageUI month"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowDailyChallengeMonthTip()),
        ["MessageMiniMergeConfirmUI"] = SampleGame.CreatePreview(static (viewController, _) => viewController.MessageMiniMergeConfirmUI(new()
        {
            TitleInfo = GetText("Message_QuitGame_Title"), ContentInfo = GetText("Message_QuitGame_Content"),
            ButtonInfo = [new(GetText("Message_QuitGame_Quit_Button")), new(GetText("Message_Cancel_Button"))],
        })),
        ["ClaimWithOpenChestUI stars"] = SampleGame.CreatePreview(static (viewController, _) => viewController.ShowClaimWithOpenChestUI(
            GameViewController.GetItemGotType(RVAdsSourceType.rv_ingame), [new(ItemConst.GoldID, 100), new(ItemConst.Diamond, 5)], chestId: 2,
            () => viewController.showUIController.Close(GameViewConfigEnum.ClaimWithOpenChestUI))),
        ["Shop cells"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var (pack, more) = (ShopUIItemMiddle.Build(root), ShopUIItemMoreOffer.Build(root));
            // Uses the fifth product, so the shop data must have at least five. The empty callback
            // means that a purchase does nothing.
            pack.Init(new(ConfigManager.GetShopData()[4]), static _ => { });
            // Here the button replays the pack's appearance instead of showing more products, so
            // the animation can be watched repeatedly.
            more.InitShowMoreButton("Shop_title", () => pack.Appear(.1f));
            (pack.Node.Y, more.Node.Y) = (120, -120);
        })),
        ["TwoThingReward"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var day = TwoThingReward.Build(root);
            // One reward for each chest: coins, and an item that must be of the card back class,
            // or SetData logs an error and leaves the second chest hidden. The state has to be
            // claimable, or the call below opens nothing.
            day.SetData([new(ItemConst.GoldID, 120), new(11003, 1)], DailyRewardDayState.eClaimable);
            // Waits a second, so that the closed chests can be seen before the coin chest opens.
            day.RunAfter(1, day.CheckAutoOpen);
        })),
        ["HomeUI dive"] = SampleGame.CreatePreview(static (viewController, root) =>
        {
            // Puts the player one level past the configured one before the home screen is built: a
            // setting of 20 gives level 21.
            root.PlayerInfoCtrl.BD_GotoLevel_MainLevel(root.GetValueByKey<int>(FeatureConfigEnum.Bet_EnableLevel) + 1);
            var left = HomePreviews.ShowHomeWithoutNews(viewController, root).Node.Find("Sides/Left")!;
            // Of the two actions, the first opens the dive map at once. The second shows the tip
            // first and opens the same map from the tip's callback.
            viewController.World.Build(() => HomeUIEnterBetMapBtn.Build(left)).InitData(root.betProgressCtrl, () =>
                EventPreviews.OpenDiveMap(root, winCount: 0), () =>
                viewController.ShowBetEnableTipUI(() => EventPreviews.OpenDiveMap(root, winCount: 0)));
        }),
        ["DailyChallengeTipMessage"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var tip = DailyChallengeTipMessage.Build(root, y: 160);
            tip.SetMessageText(GetText("DailyChallenge_Tips_Solved"));
            tip.ShowTipMessage();
            var (crown, next) = (DailyChallengeDayCellCrown.Build(root, 3, 160), 0);
            string[] states = ["Select", "Invisible", "Open", "Visible"];
            root.Button("Common_play", ColourRole.Main, 300, 100, y: -180).Init(() =>
            {
                // Steps through the states and starts over: the first four taps play Select,
                // Invisible, Open and Visible, and the fifth plays Select again.
                crown.Play(states[next++ % states.Length]);
                tip.ShowTipMessage();
            });
        })),
        ["SideScore"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var score = SideScore.Build(root, 230, 300);
            score.RefreshScore(0);
            // Passes null because no button exists yet to serve as the source of these points.
            score.AddScore(null, 50);
            var add = root.Button("+15", ColourRole.Main, 220, 100, y: -100);
            // Set after the button is created, because the handler needs the button's own node.
            add.Init(() => score.AddScore(add.Node, 15));
            root.Button("0", ColourRole.Secondary, 220, 100, y: -230).Init(() => score.RefreshScore(0));
        })),
        ["ComboLayer"] = PreviewStage.CreatePreview(static world => PreviewStage.Add(world, static root =>
        {
            var (combo, count) = (ComboLayer.Build(root, y: 200), 1);
            // The counter starts at 1 and is raised before use, so the preview opens with a combo
            // of 2 and the first tap shows 3.
            combo.ShowCombo(++count);
            root.Button("Common_play", ColourRole.Main, 300, 100, y: -100).Init(() => combo.ShowCombo(++count));
        })),
        ["Terms"] = PreviewStage.CreatePreview(static world =>
            new PlatformUtilAndroid(new AndroidBridgeForDesktop(world.Root)).ShowTermsAlertDialog(GetText("Terms_title"),
                GetText("Terms_text"), GetText("Terms_accept"), GetText("Terms_read"), "", "https://example.org/privacy", "")),
        ["DebuggerInfoTip"] = PreviewStage.CreatePreview(static world =>
            PreviewStage.Add(world, static root => DebuggerInfoTip.Build(root).TestVersionCompare())),
    };

    static PreviewsOfUnusedCode()
    {
        // Runs after the field initializer, so the dictionary already exists. Unlike the
        // initializer, Add throws on a name that is already present, ignoring case, and the class
        // then can't be used at all.
        foreach (var page in Gallery.Names) previews.Add($"Gallery {page}", Gallery.CreatePreview(page));
    }

    /// <summary>Adds these previews to <see cref="PreviewCatalogue"/>.</summary>
    public static void Register() => PreviewCatalogue.AdditionalPreviews = previews;

    /// <summary>
    /// Called only inside the preview actions, so texts are looked up when a preview opens and not
    /// when the dictionary is created.
    /// </summary>
    static string GetText(string key) => TextConfigManager.GetText(key);
}
