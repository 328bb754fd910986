using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>Shows and hides small popups, and sets pictures.</summary>
public static class UiUtils
{
    const float GrowSeconds = 1 / 3f, SettleSeconds = 1 / 6f, ShowAnimationSeconds = 5 / 6f;
    const int Order = 2;

    /// <summary>Calls back at any mouse, touch or key press while the pointer is outside of its node.</summary>
    sealed class OutsideClickDetector : Component, IUpdate
    {
        public Action? OnOutsideClick { get; set; }

        public void Update()
        {
            if (OnOutsideClick == null || !Input.AnyPressBegan || Node.Contains(Input.PointerWorldPosition)) return;
            OnOutsideClick();
        }
    }

    /// <param name="autoHideTime">Seconds that the tip stays once it has its full size; 0 = it stays until other code hides it.</param>
    /// <param name="hideCallback">Not called by <see cref="HideTip"/>.</param>
    public static void ShowTip(Node? tipObj, bool clickHide, float autoHideTime, bool coversNeighbours = false, Action? hideCallback = null)
    {
        if (!tipObj.Exists()) return;
        tipObj.Active = true;
        tipObj.Scale = default;
        tipObj.World.Animations.Stop(tipObj);
        if (coversNeighbours)
        {
            var canvas = tipObj.GetOrAttach<Canvas>();
            // Canvas orders are global, so the tip adds its window's order. Otherwise, it would be behind the window.
            (canvas.Order, canvas.IsOn) = ((tipObj.Parent?.FindInParents<Canvas>()?.Order ?? 0) + Order, true);
        }
        tipObj.Sequence().Add(tipObj.ScaleTo(1.05f, GrowSeconds)).AddPause(SettleSeconds)
            .Add(tipObj.ScaleTo(0.97f, SettleSeconds)).Add(tipObj.ScaleTo(1, SettleSeconds));
        if (autoHideTime > 0) tipObj.TweenValue(0f, 1, autoHideTime + ShowAnimationSeconds, static _ => { }).Then(Hide);
        tipObj.GetOrAttach<OutsideClickDetector>().OnOutsideClick = clickHide ? Hide : null;

        void Hide()
        {
            hideCallback?.Invoke();
            HideTip(tipObj);
        }
    }

    public static void HideTip(Node? tipObj)
    {
        if (!tipObj.Exists() || !tipObj.Active) return;
        tipObj.World.Animations.Stop(tipObj);
        tipObj.Get<OutsideClickDetector>()?.OnOutsideClick = null;
        tipObj.Sequence().Add(tipObj.ScaleTo(1.05f, SettleSeconds)).Add(tipObj.ScaleTo(0, SettleSeconds)).Then(() =>
        {
            tipObj.Active = false;
            tipObj.Get<Canvas>()?.IsOn = false;
        });
    }

    public static void ToggleTip(Node? tipObj, bool clickHide, float autoHideTime, bool coversNeighbours = false)
    {
        if (tipObj.Exists() && tipObj.Active) HideTip(tipObj);
        else ShowTip(tipObj, clickHide, autoHideTime, coversNeighbours);
    }

    /// <summary>Shows a picture from the catalogue, without a tint.</summary>
    /// <param name="action">Not called if the catalogue has no such picture.</param>
    public static void SetImage(Image? image, string name, Action? action = null)
    {
        if (!image.Exists()) return;
        AAStageObjectPool.GetObjectByKey<Picture>(name, (picture, address) =>
        {
            if (address == "") return;
            if (picture != null) (image.Picture, image.Tint) = (picture, SKColors.White);
            action?.Invoke();
        });
    }
}

/// <summary>Setters that return whether the value has changed.</summary>
public static class SetPropertyUtilityExt
{
    public static bool SetColor(ref SKColor currentValue, SKColor newValue)
    {
        if (currentValue == newValue) return false;
        currentValue = newValue;
        return true;
    }

    public static bool SetClass<T>(ref T? currentValue, T? newValue) where T : class
    {
        if (Equals(currentValue, newValue)) return false;
        currentValue = newValue;
        return true;
    }
}
