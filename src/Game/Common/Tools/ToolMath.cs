using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Common;

/// <summary>Chance, colours of tables, and small sums.</summary>
public static partial class ToolMath
{
    static Chance Chance => World.Current.Chance;

    public static bool floatEquals(float p_fA, float p_fB) => MathF.Abs(p_fA - p_fB) < 0.00001f;

    public static int GetIntToFloor(float value) => (int)MathF.Floor(value);

    public static int GetIntToCeiling(float value) => (int)MathF.Ceiling(value);

    /// <summary>From the lower number up to, but not including, the higher one.</summary>
    public static int GetRandom(int min, int max) => Chance.Next(min, max);

    public static float GetRandom(float min, float max) => Chance.Next(min, max);

    /// <summary>The value, more or less: 0.1 changes it by up to a tenth.</summary>
    public static float GetFloatingValue(float baseValue, float floatingRate) => baseValue * GetRandom(1 - floatingRate, 1 + floatingRate);

    /// <summary>Draws a place by weights in percent; -1 when they don't sum up to 100.</summary>
    public static int GetRandomIndexByWeights(IReadOnlyList<int> weights)
    {
        if (weights.Any(static weight => weight is < 0 or > 100) || weights.Sum() != 100) return -1;
        var drawn = Chance.Next(100);
        var index = 0;
        for (; drawn >= weights[index]; index++) drawn -= weights[index];
        return index;
    }

    public static int GetRandomIndexByWeightsSimple(IReadOnlyList<int> weights) => GetRandomIndexByWeights(weights);

    /// <summary>Different values of a list in any order, as many as there are; the list itself when all of it is wanted.</summary>
    public static List<T> GetRandomList<T>(List<T> originList, int selectCount) =>
        selectCount >= originList.Count ? originList : Chance.Pick(originList.Distinct(), Math.Max(0, selectCount));

    /// <summary>Moves all items of a list to a new one, in any order.</summary>
    public static List<T> RandomArray<T>(List<T> array)
    {
        var result = Chance.Pick(array, array.Count);
        array.Clear();
        return result;
    }

    /// <summary>Mixes a list so that no item stays in its place.</summary>
    public static List<T> ShuffleArray<T>(List<T> list)
    {
        for (var i = 1; i < list.Count; i++)
        {
            var other = Chance.Next(i);
            (list[i], list[other]) = (list[other], list[i]);
        }
        return list;
    }

    public static T? ListPop<T>(List<T>? items)
    {
        if (items is not { Count: > 0 }) return default;
        var last = items[^1];
        items.RemoveAt(items.Count - 1);
        return last;
    }

    public static bool ListPush<T>(List<T>? items, T item)
    {
        items?.Add(item);
        return items != null;
    }

    /// <param name="angle">In degrees.</param>
    public static Vector3 V3RotateAround(Vector3 source, Vector3 axis, float angle) =>
        Vector3.Transform(source, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(angle)));

    /// <summary>"#RRGGBB".</summary>
    public static SKColor GetColorByHtmlString(string strColor)
    {
        if (strColor.Length == 7 && strColor[0] == '#') return GetColorByColorString(strColor[1..]);
        Debugger.LogDError("error in GetColorByString, " + strColor);
        return SKColors.White;
    }

    /// <summary>
    /// "RRGGBB" or "RRGGBBAA", bare or after "#" or "0x". Nothing and "None" are white, and so is a text of another length.
    /// From a pair that is no number on, the channels are 0.
    /// </summary>
    public static SKColor GetColorByColorString(string? strColor)
    {
        if (strColor is null or "" or "None") return SKColors.White;
        if (strColor.Length is < 6 or > 10)
        {
            Debugger.LogDError("Color format Error in GetColorByStringWithAlpha");
            return SKColors.White;
        }
        var digits = strColor.Replace("0x", "").Replace("#", "");
        if (digits.Length == 6) digits += "FF";
        if (digits.Length != 8)
        {
            Debugger.LogDError("error in TextToColor format error. strColor: " + digits);
            return SKColors.White;
        }
        var channels = new byte[4];
        for (var i = 0; i < channels.Length; i++)
            if (!byte.TryParse(digits.AsSpan(2 * i, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out channels[i]))
            {
                Debugger.LogDError("error in TextToColor format error. strColor: " + strColor);
                break;
            }
        return new(channels[0], channels[1], channels[2], channels[3]);
    }

    public static SKColor GetTransparentColorByPercent(float percentage) => SKColors.White.WithAlpha((byte)MathF.Round(percentage * 255));

    /// <summary>How long an offer still lasts, in its largest unit.</summary>
    public static string GetCountDownTime(TimeSpan timeSpan)
    {
        if (timeSpan.TotalDays >= 1) return TextConfigManager.GetText("CountDown_Day", timeSpan.Days);
        return timeSpan.TotalHours >= 1
            ? TextConfigManager.GetText("CountDown_Hour", timeSpan.Hours)
            : TextConfigManager.GetText("CountDown_Min", timeSpan.Minutes.ToString("D2", CultureInfo.InvariantCulture));
    }

    /// <summary>Whether a point lies in the polygon with these corners.</summary>
    public static bool CheckPositionInPolygon(IReadOnlyList<Vector2> Overlaps, Vector2 p)
    {
        var isInside = false;
        for (int i = 0, j = Overlaps.Count - 1; i < Overlaps.Count; j = i++)
        {
            var (a, b) = (Overlaps[i], Overlaps[j]);
            if (a.Y > p.Y != b.Y > p.Y && p.X < a.X + (p.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y)) isInside = !isInside;
        }
        return isInside;
    }
}
