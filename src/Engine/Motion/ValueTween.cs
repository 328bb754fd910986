using System.Numerics;

namespace Coralby.Engine;

sealed class ValueTween(Motion motion, Node? owner, object target, Channel channel, Vector4 to, float seconds, bool isAdded = false, Vector4? from = null)
    : Tween(motion, owner)
{
    Vector4 start, way;

    private protected override bool IsOrphan => base.IsOrphan || target is Component { IsGone: true };

    private protected override float RoundLength => seconds;

    private protected override void Begin()
    {
        start = from ?? channel.Read(target);
        way = isAdded ? to : to - start;
    }

    private protected override void Show(int round, float part)
    {
        if (IsOrphan) return;
        // The last value is exactly the target, because other code compares and saves it.
        channel.Write(target, part == 1 && !isAdded && Eased(1) == 1 ? to : start + way * Eased(part));
    }
}
