using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Shows one or two boxes on offer, each with a sale tag, a light, its content and a background.</summary>
public sealed class DailyBoxCtrl : Component
{
    public Node? SaleTag { get; set; }
    public Text? tagLabel { get; set; }
    public Image? BG { get; set; }
    public Image? Light { get; set; }
    public Image? Item { get; set; }

    public Node? SaleTag2 { get; set; }
    public Text? tagLabel2 { get; set; }
    public Image? BG2 { get; set; }
    public Image? Light2 { get; set; }
    public Image? Item2 { get; set; }

    public void Show(bool showTag, string tag, bool showLight, Picture? item, bool showBackground) =>
        Fill(SaleTag, tagLabel, Light, Item, BG, showTag, tag, showLight, item, showBackground);

    public void Show2(bool showTag, string tag, bool showLight, Picture? item, bool showBackground) =>
        Fill(SaleTag2, tagLabel2, Light2, Item2, BG2, showTag, tag, showLight, item, showBackground);

    static void Fill(Node? saleTag, Text? label, Image? light, Image? thing, Image? background, bool showTag, string tag, bool showLight,
        Picture? item, bool showBackground)
    {
        if (saleTag.Exists()) saleTag.Active = showTag;
        if (label.Exists()) label.Value = tag;
        if (light.Exists()) light.Node.Active = showLight;
        if (background.Exists()) background.IsOn = showBackground;
        if (!thing.Exists() || item == null) return;
        thing.Picture = item;
        thing.UseNativeSize();
    }
}
