using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>A decoration of a tank: hidden until it is won, then it grows from the sand.</summary>
public sealed class DecoretionBehaviour : Component
{
    const float Pause = .5f, GrowTime = .55f;

    float size;

    Image Image => field ??= Node.Get<Image>()!;

    public void SetDeleggate(bool isUnlocked)
    {
        Image.IsOn = isUnlocked;
        // The tank may have been closed while the decoration was growing.
        Node.Scale = new(size);
    }

    /// <summary>
    /// Makes the decoration grow once the tank is visible. Touches are locked until the growth starts. The tank runs this routine, since the
    /// decoration's own node is inactive while the tank is hidden.
    /// </summary>
    public IEnumerator<Wait> Grow()
    {
        do
        {
            while (!Node.ActiveInTree) yield return Wait.Frame;
            World.Renderer.PaintPicturesAhead(Node);
            using (Input.Lock(this)) yield return Wait.Seconds(Pause);
        }
        while (!Node.ActiveInTree);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_PlaceDecoration);
        Image.IsOn = true;
        Node.Scale = new(.05f * size);
        Node.ShowEffect("Effect_R5_dianji_qipao", 2);
        Node.ScaleTo(size, GrowTime).Ease(Ease.OutBack);
    }

    protected override void Created()
    {
        size = Node.Scale.X;
        Image.IsOn = false;
    }
}
