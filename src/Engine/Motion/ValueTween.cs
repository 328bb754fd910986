using System.Numerics;

namespace Coralby.Engine;

sealed class ValueTween(Motion motion, Node? owner, object target, AnimationChannel channel, Vector4 to, float seconds, bool isRelative = false, Vector4? from = null)
    : Tween(motion, owner)
{
    Vector4 start, way;

    private protected override bool IsOrphan => base.IsOrphan || target is Component { IsDestroyed: true };

    private protected override float RoundLength => seconds;

    private protected override void Begin()
    {
        start = from ?? channel.Read(target);
        way = isRelative ? to : to - start;
    }

    private protected override void Show(int round, float part)
    {
        if (IsOrphan) return;
        // The last value is exactly the target, because other code compares and saves it.
        channel.Write(target, part == 1 && !isRelative && ApplyEase(1) == 1 ? to : start + way * ApplyEase(part));
    }
}
