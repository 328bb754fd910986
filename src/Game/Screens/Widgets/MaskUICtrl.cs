using Coralby.Engine;

namespace Coralby.Game.Screens;

public enum MaskType { None, Normal }

/// <summary>The one dark backdrop that all windows share. While it shows, no touch reaches what lies beneath.</summary>
public sealed partial class MaskUICtrl : Component
{
    static readonly Clip
        open = new Clip("Open", 0.2f).Alpha((0, 0), (0.2f, 1, Ease.OutQuad)),
        close = new Clip("Close", 0.2f).Alpha((0, 1), (0.2f, 0, Ease.InQuad));

    Canvas baseCanvas = null!;
    UIWindowBaseAnimation animator = null!;
    Node veil = null!;

    public MaskType curMaskType { get; private set; }

    public static MaskUICtrl Build(Node parent)
    {
        var node = parent.Add("Mask").Fill();
        var mask = node.Attach<MaskUICtrl>();
        mask.baseCanvas = node.Attach<Canvas>();
        mask.animator = UIWindowBaseAnimation.Add(node, open, close);
        node.Attach<Group>();
        mask.veil = AddVeil(node);
        return mask;
    }

    /// <summary>Darkens all that lies below it, and takes its touches.</summary>
    public static Node AddVeil(Node parent)
    {
        // Far beyond the edges: a wide window shows more than the canvas.
        var image = parent.Add("Veil").Fill(-3000, -200, -3000, -200).Attach<Image>();
        (image.Picture, image.CoversWindow) = (Pictures.Of("veil", Art.Ui.Veil(64, 256)), true);
        return image.Node;
    }

    public static bool IsNormalMask(MaskType type) => type == MaskType.Normal;

    public static bool IsNoneMask(MaskType type) => type == MaskType.None;

    public void Init()
    {
        curMaskType = MaskType.None;
        veil.Active = false;
    }

    public void SetMaskState(MaskType type)
    {
        if (curMaskType == type) return;
        curMaskType = type;
        if (IsNormalMask(type))
        {
            veil.Active = true;
            animator.PlayOpenAnimation(null);
        }
        else animator.PlayCloseAnimation(() =>
        {
            if (IsNoneMask(curMaskType)) veil.Active = false;
        });
    }

    public void SetLayerOrder(int order) => baseCanvas.Order = order;
}

/// <summary>Marks a backdrop of a window's own, which gives way to the shared one.</summary>
public sealed class CommonMask : Component;
