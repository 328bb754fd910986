/*
 * Fills up to two offer boxes from values that the caller supplies. Show and Show2 differ only in
 * the set of nodes they pass to ShowBox, which does the work for both. Parts that aren't assigned
 * or no longer exist are skipped one by one, so a box may lack some of them.
 */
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

    public void Show(bool withTag, string tagText, bool withLight, Picture? item, bool withBackground) =>
        ShowBox(SaleTag, tagLabel, Light, Item, BG, withTag, tagText, withLight, item, withBackground);

    public void Show2(bool withTag, string tagText, bool withLight, Picture? item, bool withBackground) =>
        ShowBox(SaleTag2, tagLabel2, Light2, Item2, BG2, withTag, tagText, withLight, item, withBackground);

    static void ShowBox(Node? saleTag, Text? label, Image? light, Image? itemImage, Image? background, bool withTag, string tagText, bool withLight,
        Picture? item, bool withBackground)
    {
        if (saleTag.Exists()) saleTag.Active = withTag;
        if (label.Exists()) label.Value = tagText;
        if (light.Exists()) light.Node.Active = withLight;
        // Switches only the image, whereas the tag and the light have their whole node
        // deactivated.
        if (background.Exists()) background.IsOn = withBackground;
        // A null item keeps the previous picture and size, although the tag, light and background
        // have already changed.
        if (!itemImage.Exists() || item == null) return;
        itemImage.Picture = item;
        itemImage.UseNativeSize();
    }
}
