using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

public enum MaskType { None, Normal }

/// <summary>The one dark backdrop that all windows share. While it shows, no touch reaches what lies beneath.</summary>
public sealed partial class MaskUICtrl : Component
{
    static readonly AnimationClip
        openClip = new AnimationClip("Open", 0.2f).Alpha((0, 0), (0.2f, 1, Ease.OutQuad)),
        closeClip = new AnimationClip("Close", 0.2f).Alpha((0, 1), (0.2f, 0, Ease.InQuad));

    const int SortingOrderOffset = 5;

    const float CrossFadeTime = .2f;

    /// <summary>Average opacity of an overlay.</summary>
    const float Opacity = .88f;

    Canvas baseCanvas = null!, previousCanvas = null!;
    UIWindowBaseAnimation animator = null!;
    Image overlay = null!, previousOverlay = null!;
    UIWindowBase? window, previousWindow;
    Tween? crossFadeTween;

    public MaskType curMaskType { get; private set; }

    public static MaskUICtrl Build(Node parent)
    {
        var node = parent.Add("Mask").Fill();
        var mask = node.Attach<MaskUICtrl>();
        mask.baseCanvas = node.Attach<Canvas>();
        mask.animator = UIWindowBaseAnimation.Add(node, openClip, closeClip);
        node.Attach<AlphaGroup>();
        mask.overlay = AddDimmingOverlay(node).Get<Image>()!;
        mask.previousCanvas = node.Add("Last").Fill().Attach<Canvas>();
        mask.previousOverlay = AddDimmingOverlay(mask.previousCanvas.Node).Get<Image>()!;
        return mask;
    }

    /// <summary>Adds an overlay, which darkens everything below it and blocks touches there.</summary>
    public static Node AddDimmingOverlay(Node parent)
    {
        var image = parent.Add("Veil").FillWindow(-200).Attach<Image>();
        (image.Picture, image.CoversWindow) = (PictureLibrary.GetOrAdd("veil", Art.WidgetArt.DimmingOverlay(64, 256)), true);
        image.Node.Attach(new FullScreenCover { IsTranslucent = true });
        return image.Node;
    }

    public static bool IsNormalMask(MaskType type) => type == MaskType.Normal;

    public static bool IsNoneMask(MaskType type) => type == MaskType.None;

    public void Init()
    {
        curMaskType = MaskType.None;
        overlay.Node.Active = previousOverlay.Node.Active = false;
    }

    public void SetMaskState(MaskType type)
    {
        if (curMaskType == type) return;
        curMaskType = type;
        if (IsNormalMask(type))
        {
            overlay.Node.Active = true;
            animator.PlayOpenAnimation(null);
        }
        else animator.PlayCloseAnimation(() =>
        {
            if (IsNoneMask(curMaskType)) overlay.Node.Active = false;
        });
    }

    /// <summary>Moves the backdrop below a window, with a cross-fade between the old and the new position.</summary>
    public void PutBelow(UIWindowBase window)
    {
        if (window != this.window)
        {
            (previousWindow, this.window) = (this.window, window);
            if (IsNormalMask(curMaskType) && previousWindow is { ViewLifeState: < ViewLifeState.Recycled })
                CrossFadeOverlays(isNewOverlayAbove: GetSortingOrderBelow(window) > GetSortingOrderBelow(previousWindow));
        }
        baseCanvas.Order = GetSortingOrderBelow(window);
        if (previousWindow.Exists()) previousCanvas.Order = GetSortingOrderBelow(previousWindow);
    }

    static int GetSortingOrderBelow(UIWindowBase window) => window.GetBaseCanvas() - SortingOrderOffset;

    /// <summary>Fades from the old overlay to the new one. Together, they are always as opaque as a single overlay.</summary>
    void CrossFadeOverlays(bool isNewOverlayAbove)
    {
        var (upper, lower) = isNewOverlayAbove ? (overlay, previousOverlay) : (previousOverlay, overlay);
        crossFadeTween?.Stop();
        previousOverlay.Node.Active = true;
        Show(0);
        crossFadeTween = Node.TweenValue(0, 1, CrossFadeTime, Show).Then(() => previousOverlay.Node.Active = false);

        void Show(float progress)
        {
            upper.Alpha = isNewOverlayAbove ? progress : 1 - progress;
            lower.Alpha = (1 - (1 - Opacity) / (1 - Opacity * upper.Alpha)) / Opacity;
        }
    }
}

/// <summary>Marks a window's own backdrop, which is hidden in favour of the shared one.</summary>
public sealed class CommonMask : Component;
