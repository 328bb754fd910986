using System.Globalization;
using System.Numerics;
using Coralby.Game.Framework;
using SkiaSharp;

namespace Coralby.Game.Common;

/// <summary>The shape of the curve on which an item flies.</summary>
public enum BeizerCurveType { DailyPuzzleGoal, ScoreRight, ScoreCenter, Bonus }

public static class ToolMathExtensions
{
    const int MovePathPointCount = 20;

    extension(ToolMath)
    {
        /// <summary>Returns the control points of a curve that leaves the start sideways, by offsetLen.</summary>
        public static Vector2[] GetBezierVector3(Vector2 startPos, Vector2 targetPos, float offsetLen, BeizerCurveType curveType)
        {
            var side = new Vector2(targetPos.X > startPos.X ? offsetLen : -offsetLen, targetPos.Y > startPos.Y ? -offsetLen : offsetLen);
            return curveType switch
            {
                BeizerCurveType.ScoreCenter => [startPos, startPos + new Vector2(side.X, offsetLen * ToolMath.GetRandom(0f, 1)), targetPos],
                BeizerCurveType.DailyPuzzleGoal => [startPos, startPos + side, targetPos],
                _ => [startPos, startPos + side, targetPos - side, targetPos],
            };
        }

        /// <summary>
        /// Returns createPointCount points along a curve; the control points themselves if there are fewer than 3, or if createPointCount is below 4.
        /// </summary>
        public static Vector2[] GetBezierPath(IReadOnlyList<Vector2>? PointsPositions, int createPointCount)
        {
            if (PointsPositions is not { Count: >= 3 } || createPointCount < 4) return [.. PointsPositions ?? []];
            var curve = new Bezier([.. PointsPositions]);
            return [.. Enumerable.Range(0, createPointCount).Select(i => curve.GetPoint(i / (createPointCount - 1f)))];
        }

        public static Vector2[] GetBezierMovePath(Vector2 startPos, Vector2 targetPos, float offsetLen, BeizerCurveType curveType) =>
            GetBezierPath(GetBezierVector3(startPos, targetPos, offsetLen, curveType), MovePathPointCount);

        /// <summary>Returns a path that rises beside the target, dips below it and comes in from the left.</summary>
        public static Vector2[] GetBezierMovePathNew(Vector2 startPos, Vector2 targetPos) => GetBezierPath(
            [startPos, new(startPos.X, targetPos.Y), targetPos + new Vector2(0, -300), targetPos + new Vector2(-225, -150), targetPos + new Vector2(-150, 75),
                targetPos],
            MovePathPointCount);

        /// <summary>Converts points that are given as fractions of the way from start to end, on each axis.</summary>
        public static Vector2[] GetPathByPercentage(Vector2 startPosition, Vector2 endPosition, IEnumerable<Vector2>? pointsPositions) =>
            [.. (pointsPositions ?? []).Select(fraction => startPosition + (endPosition - startPosition) * fraction)];

        public static Vector2[] GetBezierPathByPercentage(Vector2 startPosition, Vector2 endPosition, IEnumerable<Vector2>? pointsPositions,
            int createPointCount) =>
            GetBezierPath(GetPathByPercentage(startPosition, endPosition, pointsPositions), createPointCount);

        public static Bezier GetBezier(List<Vector2> PointsPositions) => new(PointsPositions);

        public static Bezier GetBezierByPercentage(Vector2 startPosition, Vector2 endPosition, IEnumerable<Vector2>? pointsPositions) =>
            new([.. GetPathByPercentage(startPosition, endPosition, pointsPositions)]);

        public static bool floatEquals(float p_fA, float p_fB) => MathF.Abs(p_fA - p_fB) < 0.00001f;

        public static int GetIntToFloor(float value) => (int)MathF.Floor(value);

        public static int GetIntToCeiling(float value) => (int)MathF.Ceiling(value);

        /// <summary>Returns the value with a random deviation. A rate of 0.1 changes it by up to a tenth.</summary>
        public static float GetFloatingValue(float baseValue, float floatingRate) => baseValue * ToolMath.GetRandom(1 - floatingRate, 1 + floatingRate);

        public static int GetRandomIndexByWeightsSimple(IReadOnlyList<int> weights) => ToolMath.GetRandomIndexByWeights(weights);

        /// <summary>Moves all items of a list to a new one, in random order.</summary>
        public static List<T> RandomArray<T>(List<T> items)
        {
            var result = ToolMath.Random.Pick(items, items.Count);
            items.Clear();
            return result;
        }

        public static bool ListPush<T>(List<T>? items, T item)
        {
            items?.Add(item);
            return items != null;
        }

        /// <param name="angle">In degrees.</param>
        public static Vector3 V3RotateAround(Vector3 source, Vector3 axis, float angle) =>
            Vector3.Transform(source, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(angle)));

        /// <summary>Parses "#RRGGBB". Returns white for a string without "#" or of another length.</summary>
        public static SKColor GetColorByHtmlString(string strColor)
        {
            if (strColor.Length == 7 && strColor[0] == '#') return GetColorByColorString(strColor[1..]);
            Debugger.LogDError($"\"{strColor}\" is no colour.");
            return SKColors.White;
        }

        /// <summary>
        /// Parses "RRGGBB" or "RRGGBBAA", with or without "#" or "0x". Returns white for an empty string, "None" and strings of another length.
        /// If two digits are invalid, their channel and those after it are 0.
        /// </summary>
        public static SKColor GetColorByColorString(string? strColor)
        {
            if (strColor is null or "" or "None") return SKColors.White;
            if (strColor.Length is < 6 or > 10)
            {
                Debugger.LogDError($"\"{strColor}\" is no colour with its opacity.");
                return SKColors.White;
            }
            var digits = strColor.Replace("0x", "").Replace("#", "");
            if (digits.Length == 6) digits += "FF";
            if (digits.Length != 8)
            {
                Debugger.LogDError($"\"{digits}\" is no colour.");
                return SKColors.White;
            }
            var channels = new byte[4];
            for (var i = 0; i < channels.Length; i++)
                if (!byte.TryParse(digits.AsSpan(2 * i, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out channels[i]))
                {
                    Debugger.LogDError($"\"{strColor}\" is no colour.");
                    break;
                }
            return new(channels[0], channels[1], channels[2], channels[3]);
        }

        public static SKColor GetTransparentColorByPercent(float opacity) => SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255));

        /// <summary>Returns the remaining time of an offer as a text, in whole days, hours or minutes.</summary>
        public static string GetCountDownTime(TimeSpan timeSpan)
        {
            if (timeSpan.TotalDays >= 1) return TextConfigManager.GetText("CountDown_Day", timeSpan.Days);
            return timeSpan.TotalHours >= 1
                ? TextConfigManager.GetText("CountDown_Hour", timeSpan.Hours)
                : TextConfigManager.GetText("CountDown_Min", timeSpan.Minutes.ToString("D2", CultureInfo.InvariantCulture));
        }

        /// <summary>Whether a point lies in the polygon with these corners.</summary>
        public static bool CheckPositionInPolygon(IReadOnlyList<Vector2> corners, Vector2 point)
        {
            var isInside = false;
            for (int i = 0, j = corners.Count - 1; i < corners.Count; j = i++)
            {
                var (a, b) = (corners[i], corners[j]);
                if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) * (b.X - a.X) / (b.Y - a.Y)) isInside = !isInside;
            }
            return isInside;
        }
    }
}
