/*
 * Fills gallery pages with sample panels, ribbons, dialogs, tips and complete windows, so that
 * their look and behaviour can be tried out. Each page builder receives an empty page node and
 * adds its samples at fixed positions; the builders share no state, so they can run in any order.
 * The popup, celebration and full-screen pages hand a callback to UiKit, which supplies the window
 * and the body to fill. Those three use SampleWindow, whose closing is only temporary, so a sample
 * can be closed again and again.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game;

// Panels, ribbons, messages and whole windows.
partial class Gallery
{
    /// <summary>A window that comes back when it is closed.</summary>
    sealed class SampleWindow : UIWindowBase
    {
        /// <summary>
        /// Replaces the normal closing and doesn't call the base method, so the window stays in its
        /// page. The show animation starts .4 seconds after the hide animation reports its end.
        /// Both animation components must exist below this node, because the results of Find are
        /// used without a null check.
        /// </summary>
        public override void CloseView() =>
            Node.Find<UIItemHideAnimation>()!.PlayAnimation(() => RunAfter(.4f, () => Node.Find<UIItemShowAnimation>()!.PlayAnimation(null)));
    }

    static void BuildPanelsPage(Node page)
    {
        var roles = new[] { ColourRole.Secondary, ColourRole.Main, ColourRole.Price, ColourRole.Bonus, ColourRole.Refuse, ColourRole.Theme };
        // Two columns: i % 2 picks x = -180 or 180, and i / 2 picks the row at y = 510, 320 or
        // 130. For i = 5 that gives (180, 130). Panels of 340 by 170 at steps of 360 and 190 leave
        // gaps of 20 both ways.
        for (var i = 0; i < roles.Length; i++) page.Panel(340, 170, i % 2 * 360 - 180, 510 - i / 2 * 190, roles[i]).Heading(roles[i].ToString(), 280);
        var notice = page.Panel(700, 150, 0, -70, ColourRole.Main);
        notice.Icon(Icon.Gift, 104, -262);
        notice.Heading("DailyReward_title", 460, x: 50, y: 22, align: Alignment.Left);
        notice.Text("Common_tap_to_continue", 460, x: 50, y: -26, align: Alignment.Left);
        var panel = page.Panel(700, 400, 0, -365);
        // One float literal is enough: the array's common element type becomes (float, string),
        // and the integers convert to it.
        foreach (var (x, name) in new[] { (-210f, "Well"), (0, "Field"), (210, "Panel") })
        {
            // The name is both the label and the selector; a name other than Well or Field gets an
            // ordinary panel.
            var box = name == "Well" ? panel.SunkenPanel(190, 140, x, 95) : name == "Field" ? panel.RaisedPanel(190, 140, x, 95)
                : panel.Panel(190, 140, x, 95);
            box.Text(name, 170);
        }
        var locked = panel.RaisedPanel(300, 150, -155, -85);
        locked.Icon(Icon.FishTank, 110);
        locked.CoverWithLock("Common_coming_soon");
        panel.SunkenPanel(300, 150, 155, -85).Input("Your name", 260, 70).MaxLength = 12;
    }

    static void BuildRibbonsPage(Node page)
    {
        var y = 510f;
        foreach (var (text, width, height, role) in new[]
        {
            ("PlayerLevelReward_Title_LevelUp", 560f, 116f, ColourRole.Refuse), ("OceanTour_title", 520, 104, ColourRole.Secondary),
            ("Claim_Title_Reward", 460, 96, ColourRole.Main),
            ("StarReward_FishUnlock", 480, 92, ColourRole.Price), ("Home_themes", 380, 84, ColourRole.Bonus),
            ("Common_free", 280, 70, ColourRole.Theme),
        })
        {
            page.Ribbon(text, width, height, 0, y, role);
            // Moves down by the height of the ribbon just placed plus 56, so the ribbons land at
            // 510, 338, 178, 26, -122 and -262. A taller or additional ribbon pushes the later
            // ones towards the panel at -490, which doesn't move with them.
            y -= height + 56;
        }
        var panel = page.Panel(620, 200, 0, -490);
        // The panel's top edge is 100 above its centre, so a ribbon centred at 92 straddles that
        // edge.
        panel.Ribbon("Collection_title", 480, 92, 0, 92, ColourRole.Secondary);
        panel.Text("OceanTour_text", 520, 2, y: -20);
    }

    /// <summary>Shows buttons that open the game's own dialogs and tips.</summary>
    static void BuildMessagesPage(Node page)
    {
        var column = AddSampleColumn(page);
        // The dialog buttons write to this heading, so it has to exist before the questions are
        // added.
        var answer = AddSampleBox(column, "The last answer", 60).Heading("...", Width);
        // The height of 194 fits two rows of buttons: 2 * 84 + 26. Two columns of 307 with the
        // same gap make 640. A fifth question would need a third row, hence 304 as for the six
        // tips below.
        var questions = AddSampleBox(column, "Questions", 194).Grid(2, 26);
        AddQuestion("One answer", ["Message_OK_Button"], "Message_NoInternet_Title", "Message_NoInternet_Content");
        AddQuestion("Two answers", ["Message_QuitGame_Quit_Button", "Message_Cancel_Button"], "Message_QuitGame_Title", "Message_QuitGame_Content");
        AddQuestion("With a note", ["Message_QuitGame_Quit_Button", "Message_Cancel_Button"], "Message_RateUs_Title", "Message_RateUs_Content", "RV_leave_text");
        // Without keys no button data is added, so this dialog can't change the last answer.
        AddQuestion("Only a way out", [], "Message_Support_Title", "Message_SupportError_Content");

        var tips = AddSampleBox(column, "Tips", 304).Grid(2, 26);
        AddTip("Short", static _ => CommonTipMgr.Instance!.ShowTipByKey(CommonTipType.Normal, "OceanTour_Page_unlockTips_all"));
        // ShowTip takes finished text, which is needed here because the level number is filled in
        // first; ShowTipByKey takes a text key.
        AddTip("Good news", static _ => CommonTipMgr.Instance!.ShowTip(CommonTipType.LevelUp, TextConfigManager.GetText("Common_level", 7)));
        AddTip("At a thing", static button =>
            CommonTipMgr.Instance!.ShowArrowTip(TextConfigManager.GetText("HowToPlay_Tips_5"), CommonTipArrowPositionType.BottomRight, button, 900, 3));
        AddTip("New look", static _ => CommonTipMgr.Instance!.ShowTipByKey(CommonTipType.CollectionGuide, "Collection_CardBack_Tips"));
        AddTip("What is inside", static button => GlobalRewardsTip.Instance!.ShowRewards(button.WorldPosition,
            [new(ItemConst.GoldID, 250), new(ItemConst.MagicStick, 1), new(ItemConst.Diamond, 20)], TextConfigManager.GetText("Claim_Title_Reward"), 0));
        AddTip("What it is", static button => GlobalRewardsTip.Instance!.ShowTextContent(button.WorldPosition,
            TextConfigManager.GetText("OceanTour_claim_aquarium_tips"), TextConfigManager.GetText("Aquariums_title"), 0));

        void AddQuestion(string name, string[] buttons, string title, string content, string? tip = null) =>
            questions.Button(name, ColourRole.Secondary, 307, 84).Init(() =>
        {
            // Built anew on each tap, so the texts are looked up at that moment and button entries
            // don't pile up from earlier taps.
            var data = new MessageDialogUIData { TitleInfo = TextConfigManager.GetText(title), ContentInfo = TextConfigManager.GetText(content) };
            if (tip != null) data.ContentTip = TextConfigManager.GetText(tip);
            // Each callback captures its own key. The button gets the looked-up text, whereas the
            // answer heading is given the key itself.
            foreach (var key in buttons) data.ButtonInfo.Add(new(TextConfigManager.GetText(key), () => answer.SetText(key)));
            KvUIMgr.Instance!.Show(GameViewConfigEnum.MessageUI, data);
        });

        void AddTip(string name, Action<Node> action)
        {
            var button = tips.Button(name, ColourRole.Bonus, 307, 84);
            // Hands the tapped button to the action, since the static lambdas above can't capture
            // it and some tips are placed relative to it.
            button.Init(() => action(button.Node));
        }
    }

    static void BuildPopupPage(Node page) => UiKit.BuildPopup<SampleWindow>(page, 640, 800, "Shop_title", (ui, body) =>
    {
        ui.GetHeader().SetTipParentLayout(new() { OwnBottomArea = false });
        body.Tabs(["FishStore_new", "Shop_title", "Aquariums_fish"], 560, 76, y: 286);
        body.Heading("StarReward_FishUnlock", 540, y: 200);
        body.Text("PlayerLevelReward_Tip_UnlockFish_singular", 500, 2, y: 136);
        body.Icon(Icon.FishTank, 120, -210, 20);
        var bar = body.Progress(380, 44, 70, 46);
        // The bar takes a fraction and its label is set separately, so .7 and "7 / 10" must be
        // changed together.
        bar.UpdateProgress(.7f);
        bar.UpdateDisplayContent("7 / 10");
        // Counts towards a fixed moment, two days after the page is built by the world's clock.
        body.CountDown(220, 50, -10, -22).Init(ui.World.Clock.Local.AddDays(2), null);
        var row = body.SunkenPanel(560, 90, 0, -122);
        row.Heading("Setting_notifications", 360, size: 32, x: -70, align: Alignment.Left);
        row.Toggle(210).SetWithoutNotify(true);
        body.Button("Common_later", ColourRole.Secondary, 256, 98, -144, -258).Init(ui.CloseView);
        body.Button("Common_play", ColourRole.Main, 256, 98, 144, -258).Init(ui.CloseView);
    });

    static void BuildCelebrationPage(Node page) =>
        UiKit.BuildCelebration<SampleWindow>(page, 620, 760, "PlayerLevelReward_Title_LevelUp", (ui, body) =>
    {
        body.Text("PlayerLevelReward_Desc", 540, 2, y: 276, size: 28);
        // Rows 122 high at steps of 136 leave gaps of 14. The amount, 160 wide and centred at 180,
        // ends at 260, just inside the cell's right edge at 275.
        body.Cell(Icon.MediumCoinHeap, "FishStore_tab_coin", "", 550, 122, y: 164).Node.Amount("+120", 160, 180);
        body.Cell(Icon.Star, "OceanTour_title", "", 550, 122, y: 28).Node.Amount("+3", 160, 180);
        body.Cell(Icon.Diamonds, "FishStore_tab_diamond", "", 550, 122, y: -108).Node.Amount("+45", 160, 180, role: ColourRole.Secondary);
        body.Button("Common_continue", ColourRole.Main, 420, 110, 0, -262).Init(ui.CloseView);
    });

    static void BuildFullScreenPage(Node page)
    {
        page.Attach<Mask>();
        UiKit.BuildPage<SampleWindow>(page, "Collection_title", (ui, body) =>
        {
            body.Top(100).Tabs(["Collection_backs", "Collection_faces", "Collection_tab_win"], 690, 80);
            var backs = body.Cells(700, 980, 3, new(196, 274), static cell => cell.Picture("ui_card_back_1", 196).Node.MakeTappable(), y: -56, spacing: 26);
            // Repeats ten pictures for numbers counted from 1: 1 gives picture 1, 10 gives 10, 11
            // gives 1 again, and 50 gives 10.
            backs.Init(static (cell, number) => cell.Node.Get<Image>()!.PictureName = $"ui_card_back_{1 + (number - 1) % 10}");
            backs.ShowList(50);
        });
    }
}
