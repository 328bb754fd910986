using SkiaSharp;

namespace Coralby.Engine;

// While the player touches nothing, neighbouring visuals that stand still are cached
// as one picture, a sheet. Only the moving water between the sheets takes time then.
public sealed partial class Renderer
{
    /// <summary>
    /// Frames for which a visual has to stand still before it is cached, and how
    /// often that number may double. It does so each time the visual moves after all.
    /// </summary>
    const int Settling = 45, MostDoublings = 8;

    /// <summary>
    /// Pixels that visuals must cover together to be worth a sheet, and the most pixels of all sheets, in multiples of the program window.
    /// </summary>
    const float LeastSheetArea = 20_000, SheetAreaLimit = 5;

    readonly List<Sheet> sheets = [];

    /// <summary>True while everything is drawn only to mark its pictures as used, and the result is thrown away.</summary>
    internal bool IsMarkingUsed { get; private set; }

    readonly SKPictureRecorder recorder = new();

    void ForgetSheets()
    {
        foreach (var sheet in sheets) sheet.Dispose();
        sheets.Clear();
    }

    /// <summary>Drops the sheets that are out of date, and notes what the others hide.</summary>
    void UpdateSheets(Damage damage)
    {
        for (var i = sheets.Count - 1; i >= 0; i--)
        {
            var sheet = sheets[i];
            if (IsUpToDate(sheet))
            {
                sheet.Hide(damage);
                continue;
            }
            sheet.Dispose();
            sheets.RemoveAt(i);
        }
    }

    bool IsUpToDate(Sheet sheet)
    {
        var visuals = sheet.Visuals;
        var place = visuals[0].LastDrawn.Place;
        if (!sheet.IsValid || place + visuals.Length > seen.Count) return false;
        for (var i = 0; i < visuals.Length; i++)
            if (seen[place + i].Visual != visuals[i]) return false;
        return true;
    }

    /// <summary>Makes one sheet at most, so that the frame doesn't take long. The new sheet replaces those that it contains.</summary>
    void MakeSheet(Damage damage)
    {
        for (var start = 0; start < seen.Count; start++)
        {
            if (!IsSettled(seen[start])) continue;
            var end = start;
            var area = 0f;
            var box = SKRect.Empty;
            Sheet? last = null;
            var replacedBytes = 0L;
            var replacedSheets = 0;
            for (; end < seen.Count && IsSettled(seen[end]); end++)
            {
                ref var lastDrawn = ref seen[end].Visual.LastDrawn;
                if (lastDrawn.Sheet != null && lastDrawn.Sheet != last)
                {
                    last = lastDrawn.Sheet;
                    replacedBytes += lastDrawn.Sheet.Bytes;
                    replacedSheets++;
                }
                var covered = SKRect.Intersect(lastDrawn.Box, Window);
                if (covered.IsEmpty) continue;
                if (lastDrawn.Sheet == null) area += covered.Width * covered.Height;
                box = box.IsEmpty ? covered : SKRect.Union(box, covered);
            }
            if (area >= LeastSheetArea || replacedSheets > 1)
            {
                var pixelsOfOthers = (sheets.Sum(static sheet => sheet.Bytes) - replacedBytes) / 4;
                if (pixelsOfOthers + box.Width * box.Height <= SheetAreaLimit * damage.Size)
                {
                    MakeSheet(start, end, damage.Align(box));
                    return;
                }
            }
            start = end;
        }
    }

    bool IsSettled(in Layer layer)
    {
        ref var lastDrawn = ref layer.Visual.LastDrawn;
        // Frosted glass shows what lies below it, and that isn't in the sheet.
        if (layer.Visual is BackdropBlur) return false;
        if (lastDrawn.IsUnfinished || lastDrawn.ChangesAt < double.PositiveInfinity) return false;
        var settling = Settling << Math.Min(lastDrawn.Invalidations, MostDoublings);
        if (frameNumber - lastDrawn.UnchangedSince < settling) return false;
        for (var scope = layer.Scope; scope != null; scope = scope.Outer)
            if (scope is OffscreenLayer { HasNoEffect: false }) return false;
        return true;
    }

    void MakeSheet(int start, int end, SKRectI box)
    {
        var canvas = recorder.BeginRecording(box, useRTree: true);
        // Sheets aren't drawn at the sides of the game, so they must hide nothing there.
        if (HasSides) canvas.ClipRect(GameArea);
        for (var i = start; i < end; i++) canvas = DrawLayer(canvas, seen[i]);
        Enter(null, canvas);
        using var drawing = recorder.EndRecording();
        var sheet = new Sheet([.. seen.GetRange(start, end - start).Select(static layer => layer.Visual)], drawing, box);
        for (var i = sheets.Count - 1; i >= 0; i--)
        {
            if (!sheets[i].Visuals.Contains(sheet.Visuals[0]) && !sheet.Visuals.Contains(sheets[i].Visuals[0])) continue;
            sheets[i].Dispose();
            sheets.RemoveAt(i);
        }
        sheets.Add(sheet);
        foreach (var visual in sheet.Visuals) visual.LastDrawn.Sheet = sheet;
    }

    /// <summary>Draws everything once without showing it. Only pictures that are drawn count as used and stay in memory.</summary>
    void MarkAllUsed(IReadOnlyList<Layer> layers)
    {
        IsMarkingUsed = true;
        DrawAll(recorder.BeginRecording(Window), layers, null);
        IsMarkingUsed = false;
        recorder.EndRecording().Dispose();
    }
}
