using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    // Buttons that can do more than click.
    static void MoreButtons(Node page)
    {
        var panel = page.Panel(710, 1180);
        var row = panel.Row(40, 0, 500);
        var fading = row.Button<NormalButtonCanDisableController>("Common_play");
        fading.Init(null);
        fading.SetButtonDisable();
        var calling = row.Button<NormalButtonTextRedPointController>("Common_play");
        calling.Init(null);
        calling.redPoint = calling.Node.Badge();
        calling.ShowRedPoint();

        row = panel.Row(40, 0, 370);
        foreach (var isCoins in new[] { false, true })
        {
            var video = row.Button<NormalButtonAdIconController>("", Role.Bonus, icon: "video");
            video.Init(null);
            video.normalPoint = video.buttonInfoLabel!.Node;
            video.coinsNumberPoint = video.animTarget.Box(150, 60, 40);
            video.coinsNumberPoint.Icon("coin", 54, -44);
            video.rewardCoinLabel = video.coinsNumberPoint.Title("", 84, x: 30, size: 36, on: Palette.Violet);
            video.SetTextIsCoinsNumber(isCoins);
            video.RefreshText(isCoins ? "100" : TextConfigManager.GetText("Common_free"));
        }

        row = panel.Row(40, 0, 240);
        var marked = row.Button<NormalButtonTipPointController>("Common_play", Role.Second);
        marked.Init(null);
        marked.newIcon = marked.Node.Badge(-260).redPointLayer;
        marked.priceIcon = marked.Node.Add("Price").Place((1, 1), (-20, -6), (96, 44));
        marked.priceLabel = marked.priceIcon.Amount("", 90, size: 32);
        marked.RefreshDailyIcon(true);
        marked.RefreshPriceIcon(true, "50");
        var link = row.Box(280, 60).Attach<NormalButtonTextLinkController>();
        link.buttonInfoLabel = link.Node.Text("Common_later", 260, size: 32);
        link.underLineImage = link.Node.Box(10, 3, 0, -20, "Line");
        link.underLineImage.Attach<Solid>().Tint = Palette.Text;
        link.Init(null);

        row = panel.Row(60, 0, 60);
        var slider = row.Round<EventAndSliderButtonController>("gift", size: 120);
        slider.sliderImage = slider.Node.Progress(120, 26, 0, -64).progressBar!;
        slider.sliderImage.Node.Active = true;
        slider.sliderImage.Node.Width = 120;
        slider.countText = slider.Node.Amount("", 60, 40, 40, 34);
        slider.SetProgress(7, 10, withAnim: true);
        slider.SetDisplayCount(7, showWhenZero: false);
        slider.Init(null);
        var told = row.Round<EventAndTextButtonController>("wheel", Role.Bonus, 120);
        told.buttonInfoLabel = told.Node.Title("", 170, y: -86, size: 28);
        told.RefreshText(TextConfigManager.GetText("Common_free"));
        told.Init(null);
        var tipped = row.Round<EventAndTipButtonController>("calendar", size: 120);
        tipped.tipIcon = tipped.Node.Badge().redPointLayer;
        tipped.RefreshTipState(true);
        tipped.Init(null);
        var joined = row.Round<EventButtonOfSyncController>("fish tank", size: 120);
        joined.syncAnimLayer = joined.Node.Icon("bubble", 60, 60, 50).Node;
        joined.Init(null);

        var held = panel.Row(20, 0, -130);
        var count = 0;
        var number = held.Chip("coin");
        number.Text.Value = "0";
        held.Round("plus", Role.Main).Node.Attach<LongPressButtonController>().Init(() => number.Text.Value = $"{++count}");

        var toggle = panel.Row(30, 0, -260).Toggle();
        var coloured = toggle.Node.Attach(new SingleMarkTextToggle { title = panel.Heading("Common_free", 300, x: 230, y: -260), normalColor = Palette.Text, highColor = Palette.Leaf });
        coloured.title.Align = Align.Left;
        toggle.Value = true;

        panel.Button("Common_close", Role.Refuse, y: -400).Node.Attach<BackItem>().Init(() => number.Text.Value = $"{count = 0}");
    }
}
