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

    public void Show(bool showTag, string tag, bool showLight, Picture? item, bool showGround) =>
        Fill(SaleTag, tagLabel, Light, Item, BG, showTag, tag, showLight, item, showGround);

    public void Show2(bool showTag, string tag, bool showLight, Picture? item, bool showGround) =>
        Fill(SaleTag2, tagLabel2, Light2, Item2, BG2, showTag, tag, showLight, item, showGround);

    static void Fill(Node? sale, Text? label, Image? light, Image? thing, Image? ground, bool showTag, string tag, bool showLight, Picture? item,
        bool showGround)
    {
        if (sale.Exists()) sale.Active = showTag;
        if (label.Exists()) label.Value = tag;
        if (light.Exists()) light.Node.Active = showLight;
        if (ground.Exists()) ground.IsOn = showGround;
        if (!thing.Exists() || item == null) return;
        thing.Picture = item;
        thing.UseNativeSize();
    }
}
