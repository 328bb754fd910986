using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>Small panels that pop up and go away again.</summary>
public static class UiUtils
{
    const float GrowTime = 1 / 3f, SettleTime = 1 / 6f, PopTime = 5 / 6f;
    const int Order = 2;

    /// <summary>Calls back when the player presses anything while the pointer is outside of its node.</summary>
    sealed class OutsideClickDetector : Component, IUpdate
    {
        public Action? Then { get; set; }

        public void Update()
        {
            if (Then == null || !Input.AnyPressBegan || Node.Contains(Input.WorldPosition)) return;
            Then();
        }
    }

    /// <param name="autoHideTime">Seconds that the tip stays once it has its full size; 0 = it stays until other code hides it.</param>
    /// <param name="isAbove">Whether the tip is drawn in front of its neighbours.</param>
    /// <param name="hideCallback">Not called by <see cref="HideTip"/>.</param>
    public static void ShowTip(Node? tipObj, bool clickHide, float autoHideTime, bool isAbove = false, Action? hideCallback = null)
    {
        if (!tipObj.Exists()) return;
        tipObj.Active = true;
        tipObj.Scale = default;
        tipObj.World.Motion.Stop(tipObj);
        if (isAbove)
        {
            var canvas = tipObj.GetOrAttach<Canvas>();
            // Orders apply to the whole tree: without that of its window, the tip would lie behind the window.
            (canvas.Order, canvas.IsOn) = ((tipObj.Parent?.FindInParents<Canvas>()?.Order ?? 0) + Order, true);
        }
        tipObj.Sequence().Add(tipObj.ScaleTo(1.05f, GrowTime)).AddPause(SettleTime).Add(tipObj.ScaleTo(0.97f, SettleTime)).Add(tipObj.ScaleTo(1, SettleTime));
        if (autoHideTime > 0) tipObj.TweenValue(0f, 1, autoHideTime + PopTime, static _ => { }).Then(Hide);
        tipObj.GetOrAttach<OutsideClickDetector>().Then = clickHide ? Hide : null;

        void Hide()
        {
            hideCallback?.Invoke();
            HideTip(tipObj);
        }
    }

    public static void HideTip(Node? tipObj)
    {
        if (!tipObj.Exists() || !tipObj.Active) return;
        tipObj.World.Motion.Stop(tipObj);
        tipObj.Get<OutsideClickDetector>()?.Then = null;
        tipObj.Sequence().Add(tipObj.ScaleTo(1.05f, SettleTime)).Add(tipObj.ScaleTo(0, SettleTime)).Then(() =>
        {
            tipObj.Active = false;
            tipObj.Get<Canvas>()?.IsOn = false;
        });
    }

    public static void ToggleTip(Node? tipObj, bool clickHide, float autoHideTime, bool isAbove = false)
    {
        if (tipObj.Exists() && tipObj.Active) HideTip(tipObj);
        else ShowTip(tipObj, clickHide, autoHideTime, isAbove);
    }

    /// <summary>Shows a picture of the catalogue in its own colours.</summary>
    /// <param name="action">Not called for a name that the catalogue lacks.</param>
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

/// <summary>Stores a value, and returns whether it differs from the previous one.</summary>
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
