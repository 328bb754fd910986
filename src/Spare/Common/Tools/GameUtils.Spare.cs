using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Common;

public static class GameUtilsExtensions
{
    static readonly string[] suffixes = ["", "K", "M", "B", "T", "Q"];

    extension(GameUtils)
    {
        /// <summary>Formats a number: in full if it has fewer digits than length, otherwise abbreviated.</summary>
        public static string GetCommaOrSimplify(long num, int length) => num >= Math.Pow(10, length - 1) ? GetAbbreviationFormat(num, 2) : GameUtils.GetCommaFormat(num);

        public static bool IsNumeric(object? obj) => obj is sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal;

        /// <summary>Returns "1.5K" or "2.34M", for example; empty if obj isn't a number. Rounds down unless another rounding is given.</summary>
        public static string GetAbbreviationFormat(object? obj, int decimalsNum, bool needZeroPlaceHolder = false, Func<double, double>? roundingFunction = null)
        {
            if (!IsNumeric(obj)) return "";
            var inNum = Convert.ToDouble(obj, CultureInfo.InvariantCulture);
            if (inNum == 0 && !needZeroPlaceHolder) return "0";
            var (size, unit, shift) = (Math.Abs(inNum), 0, Math.Pow(10, decimalsNum));
            for (; size >= 1000 && unit < suffixes.Length - 1; size *= 0.001) unit++;
            // In single precision, or 2.3 million would round down to 2.29.
            size = (roundingFunction ?? Math.Floor)((float)(size * shift)) / shift;
            if (size >= 1000 && unit < suffixes.Length - 1) (size, unit) = (size * 0.001, unit + 1);
            var format = needZeroPlaceHolder ? $"N{decimalsNum}" : "#,#." + new string('#', decimalsNum);
            if (size == 0 && !needZeroPlaceHolder) return "0";
            return (inNum < 0 ? -size : size).ToString(format, CultureInfo.InvariantCulture) + suffixes[unit];
        }

        /// <summary>Creates a sequence. Each step gets a callback, and calls it when the next step may begin.</summary>
        public static List<Action<Action>?> CreateInvokeSeq(params IEnumerable<Action<Action>?> list) => [.. list];

        public static void IteratorInvoke(params Action<Action>?[] steps) => steps.IteratorInvoke(null);

        /// <summary>Changes a centred text, and moves the icon on its left so that their distance stays the same.</summary>
        public static void SetTextWithLeftImg(Text? label, string text, Image? img)
        {
            if (!label.Exists()) return;
            var before = label.FittedWidth;
            label.Value = text;
            if (img.Exists()) img.Node.X += label.Node.Scale.X * (before - label.FittedWidth) / 2;
        }
    }

    public static void AddSynchronized(this List<Action<Action>?> list, Action action) => list.Add(next =>
    {
        action();
        next();
    });

    /// <summary>Adds a delay in seconds. If the window closes meanwhile, the sequence ends.</summary>
    public static void AddDelayTime(this List<Action<Action>?> list, float duration, UIWindowBase window, Action? syncAction = null) =>
        list.Add(next => window.DelayCall(duration, () =>
        {
            syncAction?.Invoke();
            next();
        }));

    public static void AddDelayTime(this List<Action<Action>?> list, float duration, UIWindowBase window, Action<Action> syncAction) =>
        list.Add(next => window.DelayCall(duration, () => syncAction(next)));

    /// <summary>Runs the steps one after the other, starting at an index, and calls back after the last one. Skips steps that are null.</summary>
    public static void IteratorInvoke(this IReadOnlyList<Action<Action>?>? actionList, Action? callBack = null, int index = 0)
    {
        while (actionList != null && index < actionList.Count && actionList[index] == null) index++;
        if (actionList == null || index >= actionList.Count) callBack?.Invoke();
        else actionList[index]!(() => actionList.IteratorInvoke(callBack, index + 1));
    }
}
