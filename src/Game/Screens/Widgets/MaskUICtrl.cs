using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

public enum MaskType { None, Normal }

/// <summary>The one dark backdrop that all windows share. While it shows, no touch reaches what lies beneath.</summary>
public sealed partial class MaskUICtrl : Component
{
    static readonly Clip
        openClip = new Clip("Open", 0.2f).Alpha((0, 0), (0.2f, 1, Ease.OutQuad)),
        closeClip = new Clip("Close", 0.2f).Alpha((0, 1), (0.2f, 0, Ease.InQuad));

    const int OrderOffset = 5;

    const float CrossFadeTime = .2f;

    /// <summary>How much of what lies below a veil it hides, on average.</summary>
    const float Opacity = .88f;

    Canvas baseCanvas = null!, lastCanvas = null!;
    UIWindowBaseAnimation animator = null!;
    Image veil = null!, lastVeil = null!;
    UIWindowBase? window, lastWindow;
    Tween? crossFadeTween;

    public MaskType curMaskType { get; private set; }

    public static MaskUICtrl Build(Node parent)
    {
        var node = parent.Add("Mask").Fill();
        var mask = node.Attach<MaskUICtrl>();
        mask.baseCanvas = node.Attach<Canvas>();
        mask.animator = UIWindowBaseAnimation.Add(node, openClip, closeClip);
        node.Attach<AlphaGroup>();
        mask.veil = AddVeil(node).Get<Image>()!;
        mask.lastCanvas = node.Add("Last").Fill().Attach<Canvas>();
        mask.lastVeil = AddVeil(mask.lastCanvas.Node).Get<Image>()!;
        return mask;
    }

    /// <summary>Adds a veil, which darkens everything below it and blocks touches there.</summary>
    public static Node AddVeil(Node parent)
    {
        // Far beyond the edges: a wide window shows more than the canvas.
        var image = parent.Add("Veil").Fill(-3000, -200, -3000, -200).Attach<Image>();
        (image.Picture, image.CoversWindow) = (Pictures.Of("veil", Art.Ui.Veil(64, 256)), true);
        image.Node.Attach(new BackgroundCover { IsVeil = true });
        return image.Node;
    }

    public static bool IsNormalMask(MaskType type) => type == MaskType.Normal;

    public static bool IsNoneMask(MaskType type) => type == MaskType.None;

    public void Init()
    {
        curMaskType = MaskType.None;
        veil.Node.Active = lastVeil.Node.Active = false;
    }

    public void SetMaskState(MaskType type)
    {
        if (curMaskType == type) return;
        curMaskType = type;
        if (IsNormalMask(type))
        {
            veil.Node.Active = true;
            animator.PlayOpenAnimation(null);
        }
        else animator.PlayCloseAnimation(() =>
        {
            if (IsNoneMask(curMaskType)) veil.Node.Active = false;
        });
    }

    /// <summary>Moves the backdrop below a window. Whatever lies between its old place and the new one grows dark or light gradually.</summary>
    public void PutBelow(UIWindowBase window)
    {
        if (window != this.window)
        {
            (lastWindow, this.window) = (this.window, window);
            if (IsNormalMask(curMaskType) && lastWindow is { ViewLifeState: < ViewLifeState.Recycled })
                CrossFadeVeils(isRising: OrderBelow(window) > OrderBelow(lastWindow));
        }
        baseCanvas.Order = OrderBelow(window);
        if (lastWindow.Exists()) lastCanvas.Order = OrderBelow(lastWindow);
    }

    static int OrderBelow(UIWindowBase window) => window.GetBaseCanvas() - OrderOffset;

    /// <summary>Fades from the old veil to the new one. Both together always hide as much as a single veil.</summary>
    void CrossFadeVeils(bool isRising)
    {
        var (upper, lower) = isRising ? (veil, lastVeil) : (lastVeil, veil);
        crossFadeTween?.Stop();
        lastVeil.Node.Active = true;
        Show(0);
        crossFadeTween = Node.TweenValue(0, 1, CrossFadeTime, Show).Then(() => lastVeil.Node.Active = false);

        void Show(float part)
        {
            upper.Alpha = isRising ? part : 1 - part;
            lower.Alpha = (1 - (1 - Opacity) / (1 - Opacity * upper.Alpha)) / Opacity;
        }
    }
}

/// <summary>Marks a window's own backdrop, which is hidden because of the shared one.</summary>
public sealed class CommonMask : Component;
