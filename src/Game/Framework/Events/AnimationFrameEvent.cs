using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Broadcasts the events of its node's animation clips on the event bus, with this component as their data.</summary>
public sealed class AnimationFrameEvent : Component
{
    protected override void Created() => Node.Animator.EventRaised += SendFrameMessage;

    public void SendFrameMessage(string strMessage) => GameMain.Event.Broadcast(strMessage, this);
}
